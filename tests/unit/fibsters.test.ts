/*
 * Checks how the number of fibsters is drawn and which players get that part. A configuration is
 * turned into weights by count, and one count is drawn from them; `Math.random` is replaced where
 * the result has to be exact, and restored after each test. `generatePlayers` then deals out the
 * parts with the help of a history by player name. It changes that map in place, so a test passes
 * an empty one unless past rounds matter to it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { generatePlayers } from '../../src/logic/controllers/fibster_choice';
import { calculateRandomFibsterCount, calculateWeightsForPreset } from '../../src/logic/controllers/fibster_count';
import { defaultConfig, type GameConfig } from '../../src/logic/models/game_config';

const en = await lookupAppLocalizations('en');
const names = (count: number) => Array.from({ length: count }, (_, i) => `P${i}`);
const config = (players: number, changes: Partial<GameConfig>): GameConfig => ({
  ...defaultConfig,
  playerNames: names(players),
  ...changes,
});
const fibstersOf = (players: readonly { name: string; isFibster: boolean }[]) =>
  players.filter((player) => player.isFibster).map((player) => player.name);

afterEach(() => vi.restoreAllMocks());

// With custom weights the range decides. For the range 1 to 3, the weight given for 5 is dropped
// and 3, which has none, gets 0. In the last case the range is 2 to 5 and no weight in it is above
// zero, so all four counts get 1 and a draw remains possible.
test.each<[number, Partial<GameConfig>, Record<number, number>]>([
  [6, { randomPreset: 'balanced' }, { 0: 10, 1: 20, 2: 30, 3: 20, 4: 12, 5: 6, 6: 10 }],
  [4, { randomPreset: 'balanced', showFibsterCount: true }, { 1: 30, 2: 20, 3: 12 }],
  [3, { randomPreset: 'chaos' }, { 0: 20, 1: 12, 2: 15, 3: 20 }],
  [7, { randomPreset: 'chaos' }, { 0: 20, 1: 12, 2: 8, 3: 5, 4: 5, 5: 8, 6: 15, 7: 20 }],
  [3, { randomPreset: 'custom' }, { 0: 1, 1: 1, 2: 1, 3: 1 }],
  [
    5,
    { randomPreset: 'custom', customMinFibsters: 1, customMaxFibsters: 3, customWeights: { 1: 3, 2: 1, 5: 9 } },
    { 1: 3, 2: 1, 3: 0 },
  ],
  [5, { randomPreset: 'custom', customMinFibsters: 2, customWeights: { 2: 0 } }, { 2: 1, 3: 1, 4: 1, 5: 1 }],
])('%i players with %o', (players, changes, weights) => {
  expect(Object.fromEntries(calculateWeightsForPreset(config(players, changes)))).toEqual(weights);
});

test('the count is drawn by its weight', () => {
  const draw = (random: number, changes: Partial<GameConfig> = {}) => {
    vi.spyOn(Math, 'random').mockReturnValue(random);
    return calculateRandomFibsterCount(
      config(4, { randomPreset: 'custom', customWeights: { 1: 3, 3: 1 }, ...changes }),
    );
  };
  // The weights 3 and 1 add up to 4, so the border lies at 0.75: 0.74 × 4 = 2.96 still falls to
  // count 1, 0.76 × 4 = 3.04 to count 3. A random number of 0 must not pick count 0, which has no
  // weight.
  expect([0, 0.74, 0.76, 0.9999].map((random) => draw(random))).toEqual([1, 1, 3, 3]);
  // A minimum of 9 is cut to the 4 players, which leaves 4 as the one possible count.
  expect(draw(0.5, { customMinFibsters: 9 })).toBe(4);
});

test('every player is in the round, with as many fibsters as wanted', () => {
  for (const [players, fibsters] of [
    [3, 0],
    [3, 1],
    [3, 3],
    [3, 5],
    [100, 0],
    [100, 33],
    [100, 100],
  ]) {
    const round = generatePlayers(config(players, { fibsterCount: fibsters }), en, new Map());
    // Sorted on both sides, because the order of play is random.
    expect(round.map(({ name }) => name).sort()).toEqual(names(players).sort());
    expect(fibstersOf(round)).toHaveLength(Math.min(fibsters, players));
    expect(round.some((player) => player.hasSeenWord)).toBe(false);
  }
});

test('who was a fibster more often is chosen less often; what all have in common is forgotten', () => {
  // The choice is random, so one round would prove little.
  for (let round = 0; round < 20; round++) {
    // 'P1' is missing here and counts as 0. Against 1e12 for the others it is practically certain
    // to be chosen and rises to 1. That 1 is then common to all three and is taken off each, which
    // leaves 0 for 'P1' and 1e12 - 1 for the others.
    const history = new Map([
      ['P0', 1e12],
      ['P2', 1e12],
    ]);
    expect(fibstersOf(generatePlayers(config(3, {}), en, history))).toEqual(['P1']);
    expect(Object.fromEntries(history)).toEqual({ P0: 1e12 - 1, P1: 0, P2: 1e12 - 1 });
  }
});

test('a fibster seldom goes first, or never', () => {
  const isFibsterFirst = (players: number, changes: Partial<GameConfig>) =>
    generatePlayers(config(players, changes), en, new Map())[0].isFibster;
  const rounds = Array.from({ length: 4000 }, () => isFibsterFirst(4, {}));
  const times = rounds.filter(Boolean).length; // 690 are to be expected, 1000 without a rule
  // Around 690 the number varies by about 24, so chance alone will hardly ever reach either limit.
  expect(times).toBeGreaterThan(500);
  expect(times).toBeLessThan(850);

  const neverFirst = { preventFibsterGoingFirst: true };
  expect(Array.from({ length: 50 }, () => isFibsterFirst(4, { ...neverFirst, fibsterCount: 3 }))).not.toContain(true);
  // When everyone is a fibster the rule cannot be kept, and it gives way instead of failing.
  expect(isFibsterFirst(4, { ...neverFirst, fibsterCount: 4 })).toBe(true);
});

test('players of one name can be told apart and share their history', () => {
  // Names are trimmed, and a blank one is called after its place, here 'Player 4'. A repeated name
  // gets the next number that is free: the second 'Anna' becomes 'Anna 3', since someone typed
  // 'Anna 2'. Upper and lower case count as different. `$&` has a meaning in the replacement text
  // of `replace`, so it shows whether names come through unchanged.
  const playerNames = ['Anna', ' Anna ', 'Anna 2', ' ', 'Player 4', '$& <b>', 'anna', 'Anna'];
  const history = new Map<string, number>();
  const round = generatePlayers({ ...defaultConfig, playerNames, fibsterCount: 8 }, en, history);
  expect(round.map(({ name }) => name).sort()).toEqual(
    ['Anna', 'Anna 3', 'Anna 2', 'Player 4', 'Player 4 2', '$& <b>', 'anna', 'Anna 4'].sort(),
  );
  expect(Object.fromEntries(history)).toMatchObject({ Anna: 2, 'Player 4': 2, anna: 1 });
});
