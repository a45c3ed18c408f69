/*
 * Plays question rounds up to the entering of answers and checks what makes a player count as
 * having answered. The hook below picks the question mode and starts a round, so both tests begin
 * at the player cards. They act through `game`, whose taps wait for movement to end, except where
 * the movement itself is tested.
 */
import { expect, test } from './game';

test.beforeEach(async ({ game, page }) => {
  await game.openSetup();
  await game.tap(page.getByTestId('question_game_mode_btn'));
  await game.start();
});

test('whoever has seen their question has answered, however they leave', async ({ game, page }) => {
  await game.tap('Player 1');
  await expect(page.getByTestId('question_reveal_box')).toBeInViewport({ ratio: 1 });
  await game.back(); // nothing seen, nothing answered
  await game.answer('Player 1', ' Sent ');

  await game.tap('Player 2');
  await game.tap(page.getByTestId('question_reveal_box'));
  await page.getByTestId('question_input_field').fill(' Only typed ');
  // Going back without submitting still keeps the typed text: the list at the end shows it
  // trimmed, as "Only typed".
  await game.back();
  await game.tap('Player 2');
  await expect(page.getByText('This player has already answered.')).toBeVisible();

  await game.tap('Player 3');
  await game.tap(page.getByTestId('question_reveal_box'));
  await expect(page.getByTestId('question')).toBeVisible();
  await game.tap('Back');

  await game.tap(page.getByTestId('answer_reveal_start_btn')); // has come by itself
  await expect(page.getByRole('listitem')).toHaveText(['1Player 1Sent', '2Player 2Only typed', '3Player 3']);
});

test('a second tap on a card that slides away does not open the one beneath', async ({ game, page }) => {
  const other = (await game.button('Player 2').boundingBox())!;
  await game.tap('Player 1');
  await game.tap(page.getByTestId('question_reveal_box'));
  await page.getByTestId('question_input_field').fill('Sent');
  // Click and look share one script in the page, since the card could be gone before a second call
  // arrived. The point was measured on Player 2's button before the card covered it; `undefined`
  // means that no button would receive a tap there.
  const touched = await page
    .getByTestId('question_input_submit_btn')
    .evaluate(async (submit: HTMLElement, { x, y }) => {
      submit.click();
      while (!document.querySelector('[data-leaving]')) await new Promise(requestAnimationFrame);
      return document.elementFromPoint(x + 9, y + 40)?.closest('button')?.textContent;
    }, other);
  expect(touched).toBeUndefined();
  await expect(page.getByTestId('question')).toHaveCount(0);
  await game.tap('Player 2');
  await expect(page.getByRole('heading', { name: 'Question for Player 2' })).toBeInViewport();
});
