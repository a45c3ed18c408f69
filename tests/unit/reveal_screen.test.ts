import { expect, test } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { resultOf } from '../../src/ui/screens/reveal_screen/result';
import { typedAfter } from '../../src/ui/screens/reveal_screen/typing';
import { createTestContainer } from '../support/test_container';

const en = await lookupAppLocalizations('en');

test.each([
  [[], 'No one'],
  [['Ann'], 'Ann'],
  [['Ann', 'Cleo'], 'Ann and Cleo'],
  [['Ann', 'Ben', 'Cleo'], 'Ann, Ben and Cleo'],
  [['Ann', 'Ben', 'Cleo', 'Dan'], 'Everyone'],
])('of four players %j were fibsters', (names, fibsters) => {
  const container = createTestContainer();
  const game = container.get(gameControllerProvider);
  const players = ['Ann', 'Ben', 'Cleo', 'Dan'].map((name) => ({
    name,
    isFibster: names.includes(name),
    hasSeenWord: true,
  }));
  container.set(game.atom, { ...game.state, players, secretWord: 'Bear', secretWordSvgPath: 'bear.svg' });
  const secret = names.length === 4 ? { word: '???' } : { word: 'BEAR', picture: 'bear.svg' };
  expect(resultOf(game, en)).toEqual({ fibsters, ...secret });
  const roundConfig = { ...game.state.config, showFamilyImages: false };
  container.set(game.atom, { ...game.state, roundConfig });
  expect(resultOf(game, en).picture).toBeUndefined();
});

const family = '👨‍👩‍👧'; // one character, eight units long

test.each([
  [5, 6, 100],
  [16, 17, 93],
  [30, 31, 50],
  [200, 201, 15],
  [0, 1, 15],
])('%i units are typed in %i steps of %i ms', (units, steps, step) => {
  const text = 'x'.repeat(units);
  const end = 50 + steps * step;
  const length = (time: number) => typedAfter(time, text, '').fibsters;
  expect([length(50 + step), length(end - step - 1)]).toEqual([0, Math.max(0, text.length - 2)]);
  expect([length(end - 1), length(end)]).toEqual([Math.max(0, text.length - 1), text.length]);
  // the word follows after 150 ms, the end 200 ms after the word
  const shown = (time: number) => typedAfter(end + 150 + time, text, 'Lion');
  expect([shown(199).word, shown(200).word, shown(499).word, shown(500).word]).toEqual([0, 1, 3, 4]);
  expect([shown(699).complete, shown(700).complete]).toEqual([false, true]);
});

test('a character appears as a whole, at the time of its last unit', () => {
  const lengths = Array.from(
    { length: 12 },
    (_, i) => typedAfter(50 + 100 * (i + 1), `A${family}e\u0301`, '').fibsters,
  );
  expect(lengths).toEqual([0, 1, 1, 1, 1, 1, 1, 1, 1, 9, 9, 11]);
});
