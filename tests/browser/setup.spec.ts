/*
 * Tries the settings that shape a round, and the gestures used to change them. Every test begins
 * by opening the set-up; several reload the page or start a round to see that a choice has been
 * kept and has an effect. Most steps go through `game`, which waits for movement to end, but some
 * act on the page directly, because they must come during a movement or hold a finger down.
 */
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
  // Home moves the slider to its lowest value, 0, which makes the range 0-0.
  await page.getByRole('slider', { name: 'Maximum Fibsters' }).press('Home');
  await game.back();
  await expect(page.getByText('Random (0-0)')).toBeInViewport(); // the sheet has stayed open beneath
  await game.back();

  await game.start();
  const words = new Set<string>();
  for (const player of ['Player 1', 'Player 2', 'Player 3']) words.add(await game.lookAtWord(player));
  // With no fibster in the round all three players get the same word, so the set holds one entry.
  expect(words.size).toBe(1);
  expect(['Apple', 'Pear']).toContain([...words][0]);
});

test('each saved group keeps its own players and fibsters, also after a reload', async ({ game, page }) => {
  // The button bears the name of the current group, so the pattern covers each name it has in this
  // test.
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
  // From here on Friends differs from Family: it gets a fourth player, Kim as the first name and a
  // second fibster. Family must still have three players, Ann and one fibster when it is chosen
  // again.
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

  await game.tap(group);
  await game.tap('Manage lists...');
  await game.standsStill();
  await game.tap('Friends');
  const details = page.getByRole('dialog');
  // A trial tap runs Playwright's checks, among them that the element has stopped moving, without
  // tapping. The handle's place is measured after it, as a sheet still rising would give a wrong
  // one.
  await details.tap({ trial: true }); // it has come to rest
  const handle = (await details.boundingBox())!.y + 18;
  await game.drag([195, handle], [195, 800]);
  await expect(details).toHaveCount(0);
  const { x, y, width } = (await game.button('Friends').boundingBox())!;
  await game.drag([x + width, y + 9], [x, y + 9]);
  // Goes back at once, without the wait in `game.back`, so that it falls between the swipe and the
  // dialog that the swipe leads to. No dialog may be left over.
  await page.goBack(); // before the question whether to delete it
  await game.standsStill();
  await expect(page.getByRole('dialog')).toHaveCount(0);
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
  // The word itself must come in the new language, not just the labels around it.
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
  // The first drag goes straight up and must leave the value at 3; the second goes sideways, to
  // the left, and must bring it to 0.
  await game.drag([x - 150, y + 9], [x - 150, y - 150]);
  await expect(slider).toHaveValue('3');
  await game.drag([x, y + 9], [x - 300, y + 9]);
  await expect(slider).toHaveValue('0');
  await expect(page.getByRole('tab', { name: 'Range' })).toHaveAttribute('aria-selected', 'true');
});

test('only a deliberate swipe removes a player, and one the wrong way leaves no page', async ({ game, page }) => {
  await game.openSetup();
  await game.tap('All Categories');
  await game.standsStill();
  // This swipe to the right must not leave the page, whose Back button is used next.
  await game.drag([40, 500], [350, 500]);
  await game.tap('Back');

  await game.tap(/How many players/);
  await game.tap('Add');
  const names = page.getByRole('textbox');
  await names.nth(0).fill('Ann');
  await names.nth(1).fill('Kim');
  // Draws across the middle of a row; a negative `way` goes left. For a width of 300 at x = 40 and
  // a way of -200, the finger runs from 290 to 90.
  const swipe = async (row: number, way: number) => {
    const { x, y, width } = (await names.nth(row).boundingBox())!;
    const middle = x + width / 2;
    await game.drag([middle - way / 2, y + 20], [middle + way / 2, y + 20]);
  };
  // Too short at 18 pixels, then long enough but to the right: neither may remove Ann. The third
  // swipe, 200 pixels to the left, removes Kim.
  await swipe(0, -18);
  await swipe(0, 200);
  await swipe(1, -200);
  // `game.tap` would wait until the row has gone, and the tap would no longer come during the
  // movement.
  await game.button('Add').tap(); // heard while the row still goes
  await expect(names.first()).toHaveValue('Ann');
  await expect(names.nth(1)).toHaveValue('');
  // Three players and one added make four; Kim's removal leaves three, and the last tap makes four
  // again, with an empty name in second place.
  await expect(names).toHaveCount(4);
});

test('a long press or the keyboard shows what a button is for, and the button still does it', async ({
  game,
  page,
}) => {
  await game.openSetup();
  await game.standsStill();
  const label = page.getByText('Settings', { exact: true });
  const settings = game.button('Settings');
  const { x, y } = (await settings.boundingBox())!;
  // `game.drag` lifts the finger at its end, so the touch is sent by hand here and held until the
  // label has appeared.
  const phone = await page.context().newCDPSession(page);
  await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 20, y: y + 20 }] });
  await expect(label).toBeVisible();
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await game.tap(settings); // the long press has opened nothing above it
  await expect(page.getByText('App Information')).toBeInViewport();
  await game.back();
  await expect(page.getByText('App Information')).toHaveCount(0);

  // Tab moves the focus from Back to Settings, which shows the label. Escape takes away the label
  // but not the focus, so the Enter that follows still opens the settings.
  await game.button('Back').press('Tab');
  await expect(label).toBeVisible();
  await expect(settings).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(label).toHaveCount(0);
  await page.keyboard.press('Enter');
  await expect(page.getByText('App Information')).toBeInViewport();
});
