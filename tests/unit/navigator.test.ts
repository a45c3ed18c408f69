// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { push } from '../../src/ui/navigator';

test('a screen that opens after the back action adds no entry, which the next back action would pass over', async () => {
  const added = vi.spyOn(history, 'pushState');
  const card = push('card');
  history.back();
  await card;
  const guide = push('guide');
  await expect.poll(() => history.state).toBe(1);
  history.back();
  await guide;
  expect(added).toHaveBeenCalledOnce();
});
