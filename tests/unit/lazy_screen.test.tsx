// @vitest-environment jsdom
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { push } from '../../src/ui/routes';
import { lazyScreen } from '../../src/ui/widgets/lazy_screen';
import { show } from '../support/show';

test('a screen that does not come closes and tells why, unless it was left before', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new Error('no network')));
  Element.prototype.getAnimations = () => [];
  let fail = (_: Error) => {};
  const load = vi.fn(() => new Promise<never>((_, reject) => (fail = reject)));
  const Screen = lazyScreen(load);
  await show(null);

  const left = push(<Screen />);
  await expect.poll(() => load).toHaveBeenCalledTimes(1);
  history.back();
  await left;
  fail(new Error('came late'));
  await new Promise((resolve) => setTimeout(resolve, 100)); // a message would be there by now
  expect(screen.queryByText(/came late/)).toBeNull();

  const open = push(<Screen />);
  await expect.poll(() => load).toHaveBeenCalledTimes(2);
  fail(new Error('did not come'));
  await open;
  await screen.findByText('Error: did not come');
});
