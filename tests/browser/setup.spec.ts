import { expect, test } from './game';

test("a category and a draw of one's own shape the round", async ({ game, page }) => {
  await game.openSetup();
  await game.createCategory('Our trees', 'Apple, Pear');
  await expect(game.button('Pear')).toBeInViewport();
  await game.back();
  await game.back();
  await game.tap('Our trees 2 words');
  await game.back();
  await expect(game.button('Our trees')).toBeInViewport();

  await game.tap(/How many fibsters/);
  await game.tap(/^Random/);
  await game.tap('Custom');
  await game.standsStill();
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

test('each saved group keeps its own players and fibsters, also after a reload', async ({ game, page }) => {
  const group = page.getByRole('button', { name: /^(Unsaved Game|Family|Friends)$/ });
  const names = page.getByRole('textbox');
  const saveAs = async (name: string) => {
    await game.tap(group);
    await game.tap('Save as new list...');
    await page.getByLabel('List Name').fill(name);
    await game.tap('Save');
    await expect(group).toHaveText(name);
  };

  await game.openSetup();
  await game.tap(/How many players/);
  await names.first().fill('Ann');
  await saveAs('Family');
  await saveAs('Friends');
  await game.tap('Add');
  await names.first().fill('Kim');
  await game.back();
  await game.tap(/How many fibsters/);
  await game.tap('Increase');
  await page.reload();

  await game.openSetup();
  await expect(game.button('How many fibsters? 2')).toBeVisible();
  await game.tap('How many players? 4');
  await expect(names.first()).toHaveValue('Kim');
  await game.tap(group);
  await game.tap('Family');
  await expect(names.first()).toHaveValue('Ann');
  await page.reload();

  await game.openSetup();
  await expect(game.button('How many fibsters? 1')).toBeVisible();
  await game.tap('How many players? 3');
  await expect(group).toHaveText('Family');
});

test('the language changes between two rounds', async ({ game, page }) => {
  await game.openSetup();
  await game.start();
  await game.back();
  await game.tap('Settings');
  await game.tap('Language English');
  await game.tap('العربية');
  await expect(page.getByRole('heading', { name: 'الإعدادات' })).toBeVisible();
  await game.back();
  await game.tap(page.getByTestId('gamesetup_start_game'));
  await game.tap('اللاعب 1');
  await game.tap(page.getByTestId('word_reveal_box'));
  await expect(page.getByTestId('word_reveal_box')).toHaveText(/^\p{Script=Arabic}/u);

  await page.reload();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
});

test('a finger on a slider scrolls the page or moves the slider, not both', async ({ game, page }) => {
  await game.openSetup();
  await game.tap(/How many fibsters/);
  await game.tap(/^Random/);
  await game.tap('Custom');
  const slider = page.getByRole('slider', { name: 'Maximum Fibsters' });
  await game.standsStill();
  const { x, y } = (await slider.boundingBox())!;
  await game.drag([x - 150, y + 9], [x - 150, y - 150]);
  await expect(slider).toHaveValue('3');
  await game.drag([x, y + 9], [x - 300, y + 9]);
  await expect(slider).toHaveValue('0');
  await expect(page.getByRole('tab', { name: 'Range' })).toHaveAttribute('aria-selected', 'true');
});
