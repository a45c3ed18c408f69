import { expect, test } from './game';

test("a category and a draw of one's own shape the round", async ({ game, page }) => {
  test.slow(); // the way leads through most of the set-up
  await game.openSetup();
  await game.tap('All Categories');
  await game.tap(/^Create Custom/);
  await game.tap('Create Your First Category');
  await page.getByRole('textbox').fill('Our trees');
  await game.tap('Add');
  await game.tap('Add Your First Word');
  await page.getByRole('textbox').fill('Apple, Pear');
  await game.tap('Add All Words');
  await expect(game.button('Pear')).toBeInViewport();
  await game.back();
  await game.back();
  await game.tap('Our trees 2 words');
  await game.back();
  await expect(game.button('Our trees')).toBeInViewport();

  await game.tap(/How many fibsters/);
  await game.tap(/^Random/);
  await game.tap('Custom');
  await page.getByRole('heading', { name: 'Maximum Fibsters' }).tap({ trial: true }); // the screen has come in
  await page.getByRole('slider', { name: 'Maximum Fibsters' }).press('Home');
  await game.back();
  await expect(page.getByText('Random (0-0)')).toBeInViewport(); // the sheet has stayed open beneath
  await game.back();

  await game.start();
  const words = new Set<string>();
  for (const player of ['Player 1', 'Player 2', 'Player 3']) words.add(await game.lookAtWord(player));
  expect(words.size).toBe(1);
  expect(['Apple', 'Pear']).toContain([...words][0]);
});
