// @vitest-environment jsdom
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { openOverlay } from '../../src/ui/routes';
import { FibsterCountSheet } from '../../src/ui/screens/fibster_count_sheet/fibster_count_sheet';
import { button, show } from '../support/show';

const tap = (name: string | RegExp) => userEvent.click(button(name));
const toggle = (name: RegExp) => screen.getByRole('switch', { name });

test('the sheet offers what the players and the preset allow', async () => {
  const game = (await show(null)).get(gameControllerProvider);
  act(() => void openOverlay(<FibsterCountSheet />));

  // one or two of three players
  await screen.findByText('Recommended');
  // With a fixed number at least one player is a fibster and at least one is not, so for three
  // players both buttons reach their end within a single step.
  expect(button('Decrease').ariaDisabled).toBe('true');
  await tap('Increase');
  expect(game.state.config.fibsterCount).toBe(2);
  expect(button('Increase').ariaDisabled).toBe('true');
  expect(screen.queryByText('Recommended')).toBeNull();

  await tap(/^Random/);
  expect(button('Balanced').ariaPressed).toBe('true');
  screen.getByText('Random (0-3)');
  await userEvent.click(toggle(/Show Fibster Count/));
  // A count that is shown leaves out the two extremes, none and all, so 0-3 shrinks to 1-2.
  screen.getByText('Random (1-2)');

  await userEvent.click(toggle(/Never Goes First/));
  await tap('Chaos');
  // 'Chaos' switches both options off and locks them, even though they were on a moment ago.
  expect(game.state.config).toMatchObject({ showFibsterCount: false, preventFibsterGoingFirst: false });
  for (const name of [/Show Fibster Count/, /Never Goes First/]) expect(toggle(name).ariaDisabled).toBe('true');
  // Tapping the mode that is already chosen must not put the preset back to 'Balanced'.
  await tap(/^Random/);
  expect(game.state.config.randomPreset).toBe('chaos');

  // A draw can leave 0 here, which is no valid fixed number, so going back to 'Fixed' has to
  // replace it.
  act(() => game.setFibsterCount(0)); // drawn
  await tap(/^Fixed/);
  screen.getByText('Recommended'); // one of three, as before
});
