// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { popUntilRouteName, push } from '../../src/ui/navigator';
import { show } from '../support/show';

beforeEach(async () => {
  const standsStill = { finished: new Promise(() => {}) } as Animation;
  Element.prototype.getAnimations = () => [standsStill];
  await show('start');
});

const isGone = (screen: string) => expect.poll(() => document.body.textContent).not.toContain(screen);

test('a screen that opens after the back action adds no entry, which the next back action would pass over', async () => {
  const added = vi.spyOn(history, 'pushState');
  const card = push('card');
  history.back();
  await card;
  const guide = push('guide');
  await isGone('card');
  expect(history.state).toBe(1);
  history.back();
  await guide;
  expect(added).toHaveBeenCalledOnce();
  await isGone('guide');
});

test('the back action pressed twice closes one screen', async () => {
  const closed = vi.fn();
  push('players').then(closed);
  const card = push('card');
  await expect.poll(() => history.state).toBe(2);
  history.back();
  await card;
  vi.spyOn(history, 'go').mockImplementationOnce(() => {}); // pressed once more, it calls the way forward off
  const back = new Promise((resolve) => addEventListener('popstate', resolve, { once: true }));
  history.back();
  await back;
  await expect.poll(() => history.state).toBe(1);
  await isGone('card');
  expect(closed).not.toHaveBeenCalled();
  history.back();
  await expect.poll(() => closed).toHaveBeenCalled();
});

test('a dialog that opens as a menu closes stays open, however late the history follows', async () => {
  vi.restoreAllMocks();
  const go = history.go.bind(history);
  vi.spyOn(history, 'go').mockImplementation((way) => void setTimeout(go, 400, way));
  const closed = vi.fn();
  push('menu', { motion: 'overlay' });
  await expect.poll(() => history.state).toBe(1);
  popUntilRouteName();
  push('dialog', { motion: 'overlay' }).then(closed);
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(closed).not.toHaveBeenCalled();
});
