/*
 * Walks through the app with keys alone and checks after each kind of change where the focus has
 * gone. The steps build on one another: the category made first supplies the words, the title and
 * the menu that the later steps use, so their order matters.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './game';

test('the keyboard goes on where it was, or beside it', async ({ game, page }) => {
  // Waits as `game.tap` does, then focuses the element and sends the key. What is focused
  // afterwards is therefore the app's doing.
  const press = async (target: string | RegExp | Locator, key = 'Enter') => {
    const element = typeof target === 'string' || target instanceof RegExp ? game.button(target) : target;
    await element.waitFor();
    await game.standsStill();
    await element.press(key);
  };
  const choose = async (row: string, entry: string) => {
    await press(page.getByRole('listitem').filter({ hasText: row }).getByRole('button', { name: 'Options' }));
    await press(page.getByRole('menuitem', { name: entry }));
  };
  const field = page.getByRole('textbox');

  await press('Get Started');
  await press(/^All Categories/);
  await press(/^Create Custom/);
  await press('Create Your First Category');
  await expect(field).toBeFocused();
  await page.keyboard.type('Pets');
  await press('Add');

  // the first rows take the place of the button that was used
  await press('Add Your First Word');
  await field.fill('Rex, Minka, Goldie');
  await press('Add All Words');
  await expect(game.button('Rex')).toBeFocused();

  // a deletion in a list
  await choose('Minka', 'Delete');
  await press('Delete');
  // Minka stood between Rex and Goldie, so the focus moves on to the row that followed.
  await expect(game.button('Goldie')).toBeFocused();

  // a title that turns into a field
  await press(/^Pets - Words/);
  // Typed without choosing the field first, so the field must have taken the focus. Escape drops
  // "Dogs", and the old title is found again.
  await page.keyboard.type('Dogs');
  await page.keyboard.press('Escape');
  await expect(game.button(/^Pets - Words/)).toBeFocused();

  // a dialog with a field, from a menu
  await game.back();
  await game.back();
  await choose('Pets', 'Edit');
  await expect(field).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('listitem').filter({ hasText: 'Pets' }).getByRole('button').last()).toBeFocused();

  // a limit
  await game.back();
  await press(/^How many fibsters/);
  await press('Increase');
  await expect(game.button('Increase')).toBeDisabled();
  await expect(game.button('Increase')).toBeFocused();
  // The count has reached its limit of 2, so another Enter must change nothing.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog').getByRole('status')).toHaveText('2');
});
