// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'jotai';
import { expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { localizationsProvider } from '../../src/ui/localizations';
import { WordRevealScreen } from '../../src/ui/screens/player_screen/word_reveal_screen';
import { createTestContainer } from '../support/test_container';

const en = await lookupAppLocalizations('en');
const secrets = ['Lighthouse', 'Fibster', 'COAST', 'Your Teammates'];

/** Opens each player's card in turn; answers which secrets it showed, and which names as teammates. */
function look(fibsters: string[], showOtherFibsters: boolean) {
  const container = createTestContainer();
  container.set(localizationsProvider, en);
  const game = container.get(gameControllerProvider);
  const players = ['Anna', 'Ben', 'Cleo'].map((name) => ({
    name,
    isFibster: fibsters.includes(name),
    hasSeenWord: false,
  }));
  const roundConfig = { ...game.state.config, showFibsterHint: true, showOtherFibsters };
  const round = { players, secretWord: 'Lighthouse', hintWord: 'Coast', finalCategory: 'locations' };
  container.set(game.atom, { ...game.state, ...round, roundConfig, gameInProgress: true });

  const readable = () => secrets.filter((text) => document.body.textContent?.includes(text));
  const cards = players.map((player) => {
    render(
      <Provider store={container}>
        <WordRevealScreen player={player} />
      </Provider>,
    );
    expect(readable()).toEqual([]);
    fireEvent.click(screen.getByRole('button', { name: 'Tap the box to reveal' }));
    expect(screen.queryByRole('button', { name: 'Tap the box to reveal' })).toBeNull();
    act(() => vi.advanceTimersByTime(600));
    const team = screen.queryByText('Your Teammates')?.nextSibling?.textContent;
    const shown = [...readable().filter((text) => text !== 'Your Teammates'), ...(team ? [team] : [])];
    cleanup();
    return shown;
  });
  expect(game.state.allRolesRevealed).toBe(true);
  return cards;
}

test('a card shows after the tap what its player may know, and never the word to a fibster', () => {
  vi.useFakeTimers();
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null);
  const word = ['Lighthouse'];
  const fibster = ['Fibster', 'COAST'];
  expect(look([], true)).toEqual([word, word, word]);
  expect(look(['Ben'], true)).toEqual([word, fibster, word]);
  expect(look(['Anna', 'Cleo'], true)).toEqual([[...fibster, 'Cleo'], word, [...fibster, 'Anna']]);
  expect(look(['Anna', 'Cleo'], false)).toEqual([fibster, word, fibster]);
  expect(look(['Anna', 'Ben', 'Cleo'], true)).toEqual([fibster, fibster, fibster]);
});
