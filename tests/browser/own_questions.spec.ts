/*
 * Takes a category of own questions through its whole life in one test: it is made, given a group
 * of two questions, renamed in two ways, played and deleted. The round depends on the selection
 * made just before it, and the reload after it shows that the category has been stored.
 */
import { expect, test } from './game';

test('own questions: created, filled, renamed, played and deleted', async ({ game, page }) => {
  const choose = async (entry: string) => {
    await game.tap('Options');
    await game.tap(page.getByRole('menuitem', { name: entry }));
  };
  await game.openSetup();
  await game.tap(page.getByTestId('question_game_mode_btn'));
  await game.tap('All Categories');
  await game.tap(/^Create Custom/);
  await game.button('Create Your First Category').dblclick(); // the second tap does not close what the first opens
  await page.getByLabel('Category Name').fill(' Trip ');
  await game.tap('Create');

  await game.tap(game.button('Create Group').last());
  await game.tap('Group #1');
  // `$&` has a meaning in JavaScript's text replacement and `<b>` in HTML; both must come through
  // as plain characters. Every pass takes the first slot that still offers to add a question.
  for (const question of ['Why $& <b>me</b>?', 'Who else?']) {
    await game.tap(game.button('Tap to add your question').first());
    await page.getByRole('textbox').fill(question);
    await game.tap('Save');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await game.back();

  await game.tap(/^Trip/);
  await page.getByLabel('Category Name').fill('Our trip');
  await game.tap('Save');
  await expect(game.button(/^Our trip/)).toBeVisible();
  await game.back();
  await expect(page.getByText('How Groups Work')).toHaveCount(0);
  await expect(page.getByText('1 group • 2 questions')).toBeVisible();
  await choose('Edit');
  await page.getByLabel('Category Name').fill('Our tour');
  await game.tap('Update');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await game.back();
  // The full label shows that the second rename, from the options menu, kept both questions.
  await game.tap('Our tour 2 questions');
  await game.back();

  await game.start();
  const questions = new Set<string>();
  for (const player of ['Player 1', 'Player 2', 'Player 3']) questions.add(await game.answer(player, 'Yes'));
  // Three players see two questions, because the fibster gets the other one of the group. The set
  // drops the repeat, and sorting makes the check independent of who was the fibster.
  expect([...questions].sort()).toEqual(['Who else?', 'Why $& <b>me</b>?']);

  await expect(page.getByTestId('answer_reveal_start_btn')).toBeInViewport({ ratio: 1 }); // has come by itself
  await page.reload();
  await game.openSetup();
  await game.tap('Our tour');
  await choose('Delete');
  await game.tap('Delete');
  await expect(page.getByText('Our tour')).toHaveCount(0);
});
