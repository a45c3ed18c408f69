/*
 * Takes a category of own words from its making to its deletion, with a round in between. What is
 * entered first decides the later checks: the edited word and the one left beside it are the two
 * that the round may draw from.
 */
import { expect, test } from './game';

test('own words: created, filled, renamed, played and deleted', async ({ game, page }) => {
  await game.openSetup();
  // Four lines give three words: "minka" repeats "Minka" in another case and is dropped, so Goldie
  // becomes `word_3`. The part after the dash is shown with Rex as a text of its own.
  await game.createCategory(' Pets ', 'Rex - Our dog\nMinka\nminka\nGoldie');
  await game.tap('Rex');
  await page.getByLabel('Word', { exact: true }).fill('$& <b>Rex</b>');
  await game.tap('Save');
  await game.tap(page.getByTestId('word_3').getByRole('button', { name: 'Options' }));
  await game.tap(page.getByRole('menuitem', { name: 'Delete' }));
  await expect(page.getByText('Are you sure you want to delete "Goldie"?')).toBeVisible();
  await game.tap('Delete');
  await expect(page.getByTestId(/^word_\d/)).toHaveText(['$& <b>Rex</b>Our dog', 'Minka']);

  await game.tap(/Pets - Words/);
  await page.getByLabel('Category Name').fill('Our pets');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Our pets - Words' })).toBeVisible();

  await game.back();
  await expect(page.getByText('Our pets - Words')).toHaveCount(0);
  await game.back();
  await expect(page.getByText('Custom Categories')).toHaveCount(0);
  await game.tap('Our pets 2 words');
  await game.back();
  await game.start();
  const words = new Set<string>();
  for (const player of ['Player 1', 'Player 2', 'Player 3']) words.add(await game.lookAtWord(player));
  // Either word may be drawn, so the test asks for exactly one besides "Fibster", and then that
  // nothing seen lies outside the three possible texts.
  expect([...words].filter((word) => word !== 'Fibster')).toHaveLength(1);
  expect(['$& <b>Rex</b>', 'Minka', 'Fibster']).toEqual(expect.arrayContaining([...words]));

  await game.back(); // from the voting guide, which has come by itself
  await game.back();
  await game.tap(/Our pets/);
  await game.tap(page.getByRole('listitem').filter({ hasText: 'Our pets' }).getByRole('button', { name: 'Options' }));
  await game.tap(page.getByRole('menuitem', { name: 'Delete' }));
  await game.tap('Delete');
  await expect(page.getByText('Our pets')).toHaveCount(0);
});
