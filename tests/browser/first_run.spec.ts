import { expect, test } from './game';

test.use({ fresh: true });

test('the first start shows the slides, then the news; the next start neither', async ({ game, page }) => {
  const start = page.getByTestId('onboarding_get_started');
  const news = page.getByRole('heading', { name: "What's New" });
  await page.goto('./?again'); // now there is a page to go back to
  await expect(game.button('Next')).toBeVisible();
  await game.drag([40, 400], [350, 400]);
  for (const slide of [
    'Everyone Gets The Same Word',
    'Everyone Gets Different Answers',
    'Create Your Own Categories',
  ]) {
    await game.tap('Next');
    await expect(page.getByRole('heading', { name: slide })).toBeInViewport({ ratio: 1 });
  }
  expect(page.url()).toMatch(/again$/);
  await game.button('Get Started').dblclick();
  await expect(news).toBeInViewport();
  await expect(page.getByText('Pro Tip')).toHaveCount(0); // the second tap has opened nothing on the start screen
  await page.reload();
  await expect(news).toBeInViewport(); // it has not been closed yet
  await game.tap('Got it!');
  await expect(start).toBeInViewport();
  await page.reload();
  await game.openSetup();
  await game.back();
  await expect(news).toHaveCount(0);
});
