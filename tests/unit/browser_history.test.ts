// @vitest-environment jsdom
import { afterEach, expect, test, vi } from 'vitest';
import '../../src/ui/browser_history';
import { drop, followRoutes, popUntilRouteName, push, routes } from '../../src/ui/routes';

// What is closed moves out, which takes a moment.
followRoutes(() => {
  for (const route of routes()) if (!route.open) setTimeout(drop, 100, route);
});

/**
 * A closed route still counts until `drop` removes it 100 ms later, so the tests poll for the
 * number.
 */
const count = () => routes().length;

afterEach(() => vi.restoreAllMocks());

test('a screen that opens after the back action adds no entry, which the next back action would pass over', async () => {
  const added = vi.spyOn(history, 'pushState');
  const card = push('card');
  history.back();
  await card;
  const guide = push('guide');
  await expect.poll(count).toBe(1);
  // The guide stands on the entry that the card had made: two screens, but one call of
  // `pushState`.
  expect(history.state).toBe(1);
  history.back();
  await guide;
  expect(added).toHaveBeenCalledOnce();
  await expect.poll(count).toBe(0);
});

test('the back action pressed twice closes one screen', async () => {
  const closed = vi.fn();
  push('players').then(closed);
  const card = push('card');
  await expect.poll(() => history.state).toBe(2);
  history.back();
  await card;
  const go = vi.spyOn(history, 'go').mockImplementation(() => {}); // pressed once more, it calls the way forward off
  const back = new Promise((resolve) => addEventListener('popstate', resolve, { once: true }));
  history.back();
  await back;
  await expect.poll(count).toBe(1);
  go.mockRestore();
  // The second press took the history from 1 to 0 while `players` stayed open, and the step
  // forward was swallowed by the mock. The history must still find its way back to 1.
  await expect.poll(() => history.state, { timeout: 5000 }).toBe(1);
  expect(closed).not.toHaveBeenCalled();
  history.back();
  await expect.poll(() => closed).toHaveBeenCalled();
  await expect.poll(count).toBe(0);
});

test('a dialog that opens as a menu closes stays open, however late the history follows', async () => {
  const go = history.go.bind(history);
  // Each step of the history now comes 400 ms late, while the routes change at once.
  const late = vi.spyOn(history, 'go').mockImplementation((way) => void setTimeout(go, 400, way));
  const closed = vi.fn();
  push('menu', { motion: 'overlay' });
  await expect.poll(() => history.state).toBe(1);
  late.mockClear();
  popUntilRouteName();
  push('dialog', { motion: 'overlay' }).then(closed);
  await expect.poll(count).toBe(1);
  // The dialog takes over the menu's entry. A step back for the menu would arrive late and close
  // the dialog instead.
  expect(late).not.toHaveBeenCalled();

  popUntilRouteName();
  await expect.poll(count).toBe(0);
  const next = vi.fn();
  push('next', { motion: 'overlay' }).then(next);
  // 600 ms outlast the delay of 400, so a late step back meant for the dialog would have closed
  // `next` by now.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(next).not.toHaveBeenCalled();
});
