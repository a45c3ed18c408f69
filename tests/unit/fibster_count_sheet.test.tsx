// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Provider } from 'jotai';
import { expect, test } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { localizationsProvider } from '../../src/ui/localizations';
import { Navigator, push } from '../../src/ui/navigator';
import { FibsterCountSheet } from '../../src/ui/screens/fibster_count_sheet/fibster_count_sheet';
import { createTestContainer } from '../support/test_container';

const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });
const tap = (name: string | RegExp) => userEvent.click(button(name));
const toggle = (name: RegExp) => screen.getByRole('switch', { name });

test('the sheet offers what the players and the preset allow', async () => {
  const container = createTestContainer();
  container.set(localizationsProvider, await lookupAppLocalizations('en'));
  const game = container.get(gameControllerProvider);
  render(
    <Provider store={container}>
      <Navigator>{null}</Navigator>
    </Provider>,
  );
  act(() => void push(<FibsterCountSheet />, { motion: 'overlay' }));

  // one or two of three players
  await screen.findByText('Recommended');
  expect(button('Decrease').disabled).toBe(true);
  await tap('Increase');
  expect(game.state.config.fibsterCount).toBe(2);
  expect(button('Increase').disabled).toBe(true);
  expect(screen.queryByText('Recommended')).toBeNull();

  await tap(/^Random/);
  expect(button('Balanced').ariaPressed).toBe('true');
  screen.getByText('Random (0-3)');
  await userEvent.click(toggle(/Show Fibster Count/));
  screen.getByText('Random (1-2)');

  await userEvent.click(toggle(/Never Goes First/));
  await tap('Chaos');
  expect(game.state.config).toMatchObject({ showFibsterCount: false, preventFibsterGoingFirst: false });
  for (const name of [/Show Fibster Count/, /Never Goes First/]) expect(toggle(name).ariaDisabled).toBe('true');
  await tap(/^Random/);
  expect(game.state.config.randomPreset).toBe('chaos');

  act(() => game.setFibsterCount(0)); // drawn
  await tap(/^Fixed/);
  expect(screen.getByRole('status').textContent).toContain('1');
});
