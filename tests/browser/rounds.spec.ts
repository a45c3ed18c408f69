/*
 * Plays rounds as a group would and checks what each player gets to see, and when. The word and
 * question rounds work out who the fibster is from the collected texts, since the draw is random.
 * The other two tests look at the cards themselves: whether names fit on small screens, and
 * whether a word stays hidden once its card is left.
 */
import { expect, test } from './game';

const players = ['Player 1', 'Player 2', 'Player 3'];

test('a word round, from the set-up to the result and the next round', async ({ game, page }) => {
  await game.openSetup();
  await game.start();
  const words: string[] = [];
  for (const player of players) words.push(await game.lookAtWord(player));
  const fibster = words.findIndex((word) => word.startsWith('Fibster'));
  // Two players share the word and the third reads "Fibster", so three cards show two different
  // texts.
  expect(new Set(words).size).toBe(2);

  await game.tap('Reveal Results'); // the guide has come by itself
  await expect(page.getByText(players[fibster], { exact: true })).toBeInViewport();
  // The player after the fibster, counted in a circle, has the real word: with the fibster at 2,
  // (2 + 1) % 3 gives 0. The result shows it in capitals.
  await expect(page.getByText(words[(fibster + 1) % 3].toUpperCase(), { exact: true })).toBeInViewport();
  await game.tap('Play Again');
  await game.start();
  await expect(game.button(players[0])).toBeVisible();
});

test('a question round: everybody answers, the fibster had another question', async ({ game, page }) => {
  await game.openSetup();
  await game.tap(page.getByTestId('question_game_mode_btn'));
  await game.start();
  const questions: string[] = [];
  for (const player of players) questions.push(await game.answer(player, `Answer of ${player}`));

  await game.tap(page.getByTestId('answer_reveal_start_btn'));
  for (const player of players) await expect(page.getByText(`Answer of ${player}`)).toBeVisible();
  // Keeps a question whose first and last places are the same, that is, one that occurs once. From
  // A, B, A this leaves B, the fibster's.
  const fibsters = questions.filter((question) => questions.indexOf(question) === questions.lastIndexOf(question));
  expect(fibsters).toHaveLength(1);
  await expect(page.getByText(fibsters[0])).toBeHidden();
  await game.tap(page.getByTestId('discussion_find_fibster_btn'));
  await expect(page.getByText(fibsters[0])).toBeVisible();
  await game.tap(page.getByTestId('discussion_play_again_btn'));
  await expect(page.getByRole('heading', { name: 'Game Settings' })).toBeInViewport();
});

test('everybody can read the name on their card, on a phone held sideways and on an enlarged page', async ({
  game,
  page,
}) => {
  await game.openSetup();
  await game.start();
  await page.setViewportSize({ width: 844, height: 390 });
  for (const player of players) await expect(page.getByText(player)).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 195, height: 422 });
  // Text that is cut off or runs over makes the content wider than its box, which a check for
  // visibility would not notice.
  const isWhole = ({ scrollWidth, clientWidth }: Element) => scrollWidth <= clientWidth;
  for (const player of players) expect(await page.getByText(player).evaluate(isWhole)).toBe(true);
});

test('going back, tapping twice and reloading give no secret away', async ({ game, page }) => {
  await game.openSetup();
  await game.start();
  await game.button('Player 1').dblclick();
  const box = page.getByTestId('word_reveal_box');
  await game.tap(box);
  const secret = box.getByText((await box.textContent()) ?? '', { exact: true });
  await expect(page.getByTestId('word_reveal_got_it')).toBeEnabled();
  await expect(secret).toBeVisible();
  // Started before going back and awaited after it, so the page is already watching when the card
  // begins to leave. It looks in the first frame that it finds marked `data-leaving`; by the time
  // the screen rests, a brief glimpse would be missed.
  const canBeReadAsItLeaves = secret.evaluate(async (word) => {
    while (!word.closest('[data-leaving]')) await new Promise(requestAnimationFrame);
    return word.checkVisibility({ visibilityProperty: true });
  });
  await game.back();
  expect(await canBeReadAsItLeaves).toBe(false);
  await expect(secret).toBeHidden();
  await page.goForward();
  // Going forward brings back the page but must not bring back the word.
  await expect(secret).toBeHidden();
  await game.tap('Player 1');
  await expect(page.getByText('Player has already seen their word')).toBeVisible();

  await page.reload();
  await game.openSetup();
});
