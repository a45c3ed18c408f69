import { cleanup, configure, render, screen } from '@testing-library/react';
import { Provider } from 'jotai';
import type { ReactNode } from 'react';
import { afterEach, expect } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { localizationsProvider } from '../../src/ui/localizations';
import { Navigator } from '../../src/ui/navigator';
import { MessageHost } from '../../src/ui/widgets/message_bar';
import { createTestContainer } from './test_container';

configure({ asyncUtilTimeout: 60_000 });

// A screen that still comes or goes would go on when the test's window is there no more.
afterEach(async () => {
  await expect.poll(() => document.querySelector('[data-motion][inert]:not([data-covered])')).toBeNull();
  cleanup();
});

export const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });

/** Shows a first screen in English, with all that the app has around it. */
export async function show(node: ReactNode, container = createTestContainer()) {
  container.set(localizationsProvider, await lookupAppLocalizations('en'));
  render(
    <Provider store={container}>
      <Navigator>{node}</Navigator>
      <MessageHost />
    </Provider>,
  );
  return container;
}
