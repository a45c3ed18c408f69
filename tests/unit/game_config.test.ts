/*
 * Checks the rules a game configuration keeps and its way through `localStorage`. The first tests
 * pass a configuration to plain functions and look at the one, or the range, that comes back. The
 * storage tests put JSON under `key`, read it with a new `GameConfigStorageService` so that
 * nothing is remembered from an earlier one, and use `stored` to see what the storage then holds.
 * Older forms must be converted, and unfit ones refused as a whole.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import {
  currentCategoryKeys,
  defaultConfig,
  fitToPlayers,
  type GameConfig,
  getEffectiveRange,
  withAddedCategory,
  withRemovedCategory,
} from '../../src/logic/models/game_config';
import { GameConfigStorageService } from '../../src/logic/services/game_config_storage_service';
import { createTestContainer } from '../support/test_container';

const key = 'game_config_v1';
const stored = () => JSON.parse(localStorage.getItem(key) ?? 'null');
/**
 * Text is stored as it stands, so that broken JSON can be tried too. Everything else is turned
 * into JSON first.
 */
const load = (json: unknown) => {
  localStorage.setItem(key, typeof json === 'string' ? json : JSON.stringify(json));
  return new GameConfigStorageService().load();
};

beforeEach(() => void createTestContainer());

// Limits that do not fit are moved, not refused: for 5 players a minimum of 7 becomes 5, and a
// maximum of 1 below a minimum of 3 is raised to 3.
test.each<[Partial<GameConfig>, number, number]>([
  [{ fibsterCount: 2 }, 2, 2],
  [{ randomPreset: 'balanced', showFibsterCount: true }, 1, 4],
  [{ randomPreset: 'balanced' }, 0, 5],
  [{ randomPreset: 'chaos' }, 0, 5],
  [{ randomPreset: 'custom' }, 0, 5],
  [{ randomPreset: 'custom', customMinFibsters: 7 }, 5, 5],
  [{ randomPreset: 'custom', customMinFibsters: 3, customMaxFibsters: 1 }, 3, 3],
])('the range of %o for 5 players', (changes, min, max) => {
  expect(getEffectiveRange({ ...defaultConfig, ...changes }, 5)).toEqual({ min, max });
});

test('each game has a selection of its own; the old word selection moves at its first change', () => {
  const config = { ...defaultConfig, categoryKeys: ['food', 'animals'], questionCategoryKeys: ['deep_dark'] };
  expect(currentCategoryKeys(config)).toEqual(['food', 'animals']);
  // The very same object comes back when nothing changes, which `toBe` checks and `toEqual` would
  // not.
  expect(withAddedCategory(config, 'food')).toBe(config);
  // The old `categoryKeys` count for the words until this first change. What remains of them moves
  // to `wordCategoryKeys`, and the old list is emptied so that it no longer counts.
  const changed = withRemovedCategory(config, 'food');
  expect(changed).toMatchObject({
    wordCategoryKeys: ['animals'],
    categoryKeys: [],
    questionCategoryKeys: ['deep_dark'],
  });
  const questions = withAddedCategory({ ...changed, gameMode: 'questions' }, 'christmas');
  expect(questions).toMatchObject({ wordCategoryKeys: ['animals'], questionCategoryKeys: ['deep_dark', 'christmas'] });
});

test('the numbers of fibsters fit the players', () => {
  const customWeights = { 1: 5, 2: 5, 3: 5 };
  const config = {
    ...defaultConfig,
    playerNames: ['A', 'B'],
    fibsterCount: 2,
    customMinFibsters: 2,
    customMaxFibsters: 3,
  };
  // For two players a fixed number may be 1 at most, so that one is left who is no fibster. The
  // custom range may include everyone, so its maximum is 2, and the weight for 3 is dropped.
  expect(fitToPlayers({ ...config, customWeights })).toMatchObject({
    fibsterCount: 1,
    customMinFibsters: 2,
    customMaxFibsters: 2,
    customWeights: { 1: 5, 2: 5 },
  });
});

test('a stored set-up comes back as it was', () => {
  const config: GameConfig = {
    ...defaultConfig,
    playerNames: ['Zoë', '', '<b>$&'],
    randomPreset: 'custom',
    customMaxFibsters: 2,
    customWeights: { 1: 10, 2: 30 },
    gameMode: 'questions',
  };
  new GameConfigStorageService().save(config);
  expect(stored()).toMatchObject({ customMinFibsters: null, customWeights: { '1': 10, '2': 30 } });
  // Compares the order of the fields as well. A field that is undefined would be missing, since
  // JSON leaves it out, whereas null is kept.
  expect(Object.keys(stored())).toEqual(Object.keys(defaultConfig));
  expect(new GameConfigStorageService().load()).toEqual(config);
});

// Old word selections move to `wordCategoryKeys` only if no question selection is stored beside
// them. A list of players that is null gives way to the default, but an empty one is kept. The old
// random flag turns 'off' into 'balanced' and leaves a chosen preset alone.
test.each<[object, Partial<GameConfig>]>([
  [{}, {}],
  [{ playerNames: null, fibsterCount: 2.9 }, { fibsterCount: 2 }],
  [{ playerNames: [] }, { playerNames: [] }],
  [{ categoryKeys: ['food'] }, { wordCategoryKeys: ['food'] }],
  [
    { categoryKeys: ['food'], questionCategoryKeys: ['christmas'] },
    { categoryKeys: ['food'], questionCategoryKeys: ['christmas'] },
  ],
  [{ randomPreset: 'standard' }, { randomPreset: 'balanced' }],
  [{ useRandomFibsterCount: true, randomPreset: 'off' }, { randomPreset: 'balanced' }],
  [{ useRandomFibsterCount: true, randomPreset: 'chaos' }, { randomPreset: 'chaos' }],
])('earlier versions stored %o', (json, expected) => {
  const config = { ...defaultConfig, ...expected };
  expect(load(json)).toEqual(config);
  // Reads what the first load left in the storage, so converting a second time must change
  // nothing.
  expect(new GameConfigStorageService().load()).toEqual(config);
  // The flag has to be cleared in the storage. Left at true, it would turn a later choice of 'off'
  // into 'balanced' again.
  expect(stored()).toMatchObject({ useRandomFibsterCount: false });
});

// One unfit value is enough to refuse everything, even where the other names in `{ playerNames:
// ['A', 1] }` would do.
test.each([
  'no JSON',
  'null',
  [],
  { fibsterCount: '2' },
  { gameMode: 'party' },
  { randomPreset: 'Off' },
  { playerNames: ['A', 1] },
  { showFibsterHint: 0 },
  { customWeights: { x: 1 } },
  { customWeights: [1] },
])('%o is not read, not even in part, and stays as it is', (json) => {
  const before = typeof json === 'string' ? json : JSON.stringify(json);
  expect(load(json)).toBeUndefined();
  // The refused text is not overwritten with defaults.
  expect(localStorage.getItem(key)).toBe(before);
});

test('a browser that refuses is asked again', () => {
  localStorage.setItem(key, '{"fibsterCount":2}');
  const storage = new GameConfigStorageService();
  // Only the first read throws, and the next one reaches the real storage.
  vi.spyOn(localStorage, 'getItem').mockImplementationOnce(() => {
    throw new Error('denied');
  });
  expect(storage.load()).toBeUndefined();
  // A read that failed does not count as done, so the same service tries again below and finds the
  // stored number.
  expect([storage.isRead, storage.isNew]).toEqual([false, true]);
  expect(storage.load()).toMatchObject({ fibsterCount: 2 });
  expect([storage.isRead, storage.isNew]).toEqual([true, false]);
});
