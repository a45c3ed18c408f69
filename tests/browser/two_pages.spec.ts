/*
 * Runs the app in two pages of one browser context, which share their stored data, and checks that
 * a change in one reaches the other without a reload. `game` is the page that the shared fixture
 * supplies, `other` a second one at the same address. The tests move the two in turn, so that one
 * page is showing or editing what the other changes.
 */
import type { Page } from '@playwright/test';
import { test as base, expect, Game } from './game';

/** The app on the home screen and the tab that it was installed from. */
const test = base.extend<{ other: Game }>({
  other: async ({ game, context }, use) => {
    const page = await context.newPage();
    await page.goto(game.page.url());
    await use(new Game(page));
  },
});

test("words of one's own are the same in both pages, whichever changes them", async ({ game, other }) => {
  await other.openSetup();
  await other.tap('All Categories');
  await game.openSetup();
  await game.createCategory('Toys', 'Doll, Car');
  await other.tap('Toys 2 words');
  await other.tap('Options');
  await other.tap(other.page.getByRole('menuitem', { name: 'Manage Words' }));

  const words = ({ page }: Game) => page.getByTestId(/^word_\d+$/);
  const textbox = (page: Page, name: string) => page.getByRole('textbox', { name });
  await other.tap('Doll');
  await textbox(other.page, 'Hint').fill('Small');
  await game.tap('Doll');
  await textbox(game.page, 'Word').fill('Puppet');
  await game.tap('Save');
  await other.tap('Save');
  // The form in `other` was opened while the word was still Doll. Its save must store the new hint
  // alone and not bring Doll back over Puppet.
  for (const tab of [game, other]) await expect(words(tab)).toHaveText(['PuppetSmall', 'Car']);

  await game.tap(game.button('Options').last());
  await game.tap(game.page.getByRole('menuitem', { name: 'Delete' }));
  await game.tap('Delete');
  await expect(words(other)).toHaveText(['PuppetSmall']);
});

test('both pages change one set-up, and a round in play goes on as it is', async ({ game, other }) => {
  await game.openSetup();
  await other.openSetup();
  await other.start();
  await game.tap(/How many players/);
  await game.tap('Add');
  await game.back();
  await game.tap(/^Question Game/);
  // `other` began its round before the mode was switched, so its player must still find a word to
  // look at.
  expect(await other.lookAtWord('Player 1')).not.toBe('');

  await other.back();
  // The 4 includes the player that `game` added; one more from here makes 5 in both pages.
  await other.tap('How many players? 4');
  await other.tap('Add');
  await expect(game.button('How many players? 5')).toBeVisible();
  await other.back();
  await other.start();
  expect(await other.answer('Player 5', 'Yes')).not.toBe('');
});

test('a round goes on with a category that the other page deletes', async ({ game, other }) => {
  await game.openSetup();
  await game.createCategory('Toys', 'Doll');
  await game.back();
  await game.back();
  await game.tap('Toys 1 word');
  await other.openSetup();
  await other.start();
  await game.tap('Options');
  await game.tap(game.page.getByRole('menuitem', { name: 'Delete' }));
  await game.tap('Delete');
  // Waits until the deletion is done, so that the round in `other` has to live on what it took at
  // its start.
  await expect(game.button(/^Toys/)).toHaveCount(0);
  await other.tap('Player 1');
  await expect(other.page.getByText('Category: Toys')).toBeInViewport();
});
