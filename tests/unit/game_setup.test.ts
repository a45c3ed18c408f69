import { beforeEach, expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import type { Container } from '../../src/logic/container';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { dbProvider } from '../../src/logic/database/providers';
import { defaultConfig } from '../../src/logic/models/game_config';
import { activePlayerListProvider } from '../../src/logic/services/active_player_list';
import { customCategoryServiceProvider } from '../../src/logic/services/custom_category_service';
import { customQuestionServiceProvider } from '../../src/logic/services/custom_question_service';
import { databaseServiceProvider, savedPlayerListsProvider } from '../../src/logic/services/database_service';
import { GameConfigStorageService } from '../../src/logic/services/game_config_storage_service';
import { createTestContainer } from '../support/test_container';

const en = await lookupAppLocalizations('en');

let container: Container;
beforeEach(() => {
  container = createTestContainer();
});

const game = (of = container) => of.get(gameControllerProvider);
const restarted = () => createTestContainer(container);
const lists = () => container.get(databaseServiceProvider).getAllSavedPlayerLists();
const list = async (name: string) => {
  const found = (await lists()).find((row) => row.name === name);
  if (!found) throw new Error(`No list ${name}`);
  return found;
};
const namesIn = async (name: string) => JSON.parse((await list(name)).playerNames);
const everythingIsWritten = () => new Promise((resolve) => setTimeout(resolve, 10));

test('every change is kept at once', () => {
  game().addPlayerName();
  game().updatePlayerName(1, ' Zoë ');
  game().setShowFibsterHint(true);
  game().setCustomWeights({ 1: 5 });
  game().addCategory('food');
  game().setGameMode('questions');
  game().addCategory('christmas');
  expect(game(restarted()).state.config).toEqual(game().state.config);
  expect(game().state.config).toMatchObject({
    playerNames: ['', ' Zoë ', '', ''],
    customWeights: { 1: 5 },
    wordCategoryKeys: ['food'],
    questionCategoryKeys: ['christmas'],
  });
});

test('what goes with a preset, a range and a number of players', () => {
  const { state } = game();
  expect(state.config.playerNames).toHaveLength(3);
  game().setShowFibsterCount(true);
  game().setRandomPreset('balanced');
  expect(game().state.config.showFibsterCount).toBe(true);
  game().setRandomPreset('chaos');
  expect(game().state.config.showFibsterCount).toBe(false);
  for (const drawn of [0, 3]) {
    game().setFibsterCount(drawn);
    game().setRandomPreset('off');
    expect(game().state.config.fibsterCount).toBe(drawn === 0 ? 1 : 2);
  }
  game().setCustomWeights({ 3: 1 });
  game().setCustomMinFibsters(1);
  expect(game().state.config.customWeights).toEqual({ 3: 1 });
  game().setCustomRange(1, 3);
  expect(game().state.config).toMatchObject({ customMinFibsters: 1, customMaxFibsters: 3, customWeights: undefined });
  game().removeLastPlayer();
  expect(game().state.config).toMatchObject({ playerNames: ['', ''], customMaxFibsters: 2, fibsterCount: 1 });
  expect(() => game().removePlayer(2)).toThrow(RangeError);
  game().removePlayer(0);
  expect(() => game().removePlayer(0)).toThrow(RangeError);
});

test('a blank name is stored, and the player called by number', () => {
  game().updatePlayerName(1, '  ');
  expect(game().state.config.playerNames[1]).toBe('  ');
  expect(game().getLocalizedPlayerName(1, en)).toBe('Player 2');
});

test('a set-up that could not be read at first is not overwritten', () => {
  game().updatePlayerName(0, 'Zoë');
  const next = restarted();
  vi.spyOn(localStorage, 'getItem').mockImplementationOnce(() => {
    throw new Error('denied');
  });
  expect(game(next).state.config.playerNames[0]).toBe('');
  game(next).addCategory('food');
  expect(game(next).state.config).toMatchObject({ playerNames: ['Zoë', '', ''], wordCategoryKeys: ['food'] });
  expect(game(restarted()).state.config).toEqual(game(next).state.config);
});

test('without storage the set-up still changes', () => {
  vi.stubGlobal('localStorage', undefined);
  game().updatePlayerName(0, 'Zoë');
  expect(game().state.config.playerNames[0]).toBe('Zoë');
});

test('the saved list in use follows every change, also the last one before the app is closed', async () => {
  game().updatePlayerName(0, 'Ann');
  game().setCustomRange(1, 2);
  await game().createSavedPlayerList('Family');
  const writes = vi.spyOn(container.get(dbProvider), 'updateSavedPlayerList');
  for (const name of ['B', 'Be', 'Bee', 'Bea', 'Be', 'Ben']) game().updatePlayerName(1, name);
  game().setCustomWeights({ 1: 5 });
  await expect.poll(async () => (await list('Family')).customWeights).toBe('{"1":5}');
  expect(writes.mock.calls.length).toBeLessThan(5); // the changes that wait are written together
  expect(await namesIn('Family')).toEqual(['Ann', 'Ben', '']);
  expect((await container.get(savedPlayerListsProvider))[0].playerNames).toContain('Ben');
  game().setCustomWeights(undefined);
  await expect.poll(async () => (await list('Family')).customWeights).toBeNull();

  writes.mockReset().mockRejectedValue(new Error('closed'));
  game().updatePlayerName(2, 'Cleo');
  await expect.poll(() => writes).toHaveBeenCalled();
  writes.mockRestore();
  const next = game(restarted());
  await expect.poll(() => namesIn('Family')).toEqual(['Ann', 'Ben', 'Cleo']);
  expect(next.activeListId).toBe((await list('Family')).id);
});

test('where the set-up cannot be stored any more, the next start leaves the saved list in use alone', async () => {
  await game().createSavedPlayerList('Family');
  const setItem = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  game().updatePlayerName(0, 'Ann');
  await expect.poll(() => namesIn('Family')).toEqual(['Ann', '', '']);
  setItem.mockRestore();
  const next = game(restarted());
  await everythingIsWritten();
  expect(next.activeListId).toBeUndefined();
  expect(await namesIn('Family')).toEqual(['Ann', '', '']);
});

test('what is typed before the saved list in use has been found is kept in it', async () => {
  const family = await game().createSavedPlayerList('Family');
  const friends = await game().createSavedPlayerList('Friends');
  await game().loadSavedPlayerList(await list('Family'));
  const find = vi.spyOn(container.get(dbProvider), 'getSavedPlayerListById').mockRejectedValueOnce(new Error('busy'));
  const next = game(restarted());
  next.updatePlayerName(0, 'Ann');
  await expect.poll(() => find).toHaveBeenCalledOnce();
  expect(next.activeListId).toBeUndefined();
  await next.loadSavedPlayerList(await list('Friends'));
  expect(next.activeListId).toBe(friends);
  expect(JSON.parse((await container.get(dbProvider).getSavedPlayerListById(family))!.playerNames)).toEqual([
    'Ann',
    '',
    '',
  ]);
});

test('a page that is still opening writes nothing old into the list that another one loads', async () => {
  await game().createSavedPlayerList('Family');
  await game().createSavedPlayerList('Friends');
  game().updatePlayerName(0, 'Zoe');
  await game().loadSavedPlayerList(await list('Family'));
  let answer = (_: undefined) => {};
  const find = vi.spyOn(container.get(dbProvider), 'getSavedPlayerListById');
  find.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const next = game(restarted());
  await expect.poll(() => find).toHaveBeenCalledOnce();
  await game().loadSavedPlayerList(await list('Friends'));
  answer(undefined);
  await everythingIsWritten();
  expect(next.state.config.playerNames[0]).toBe('Zoe');
  expect(await namesIn('Friends')).toEqual(['Zoe', '', '']);
});

test('a round keeps the set-up that it was drawn with, and the page the one that another page has loaded', async () => {
  await game().createSavedPlayerList('Friends');
  game().switchToUnsavedGame();
  game().updatePlayerName(0, 'Ann');
  game().setRandomPreset('custom');
  game().setCustomRange(3, 3);
  await game().createSavedPlayerList('Family');
  const next = game(restarted());
  await next.startGame(en);
  const { roundConfig } = next.state;
  expect(roundConfig).toMatchObject({ playerNames: ['Ann', '', ''], fibsterCount: 3, showCategoryHint: true });

  await game().loadSavedPlayerList(await list('Friends'));
  next.setShowCategoryHint(false); // a tap on the set-up screen, as soon as it is there again
  next.revealWord(next.state.players[0]);
  expect(next.state.roundConfig).toBe(roundConfig);
  expect(next.state.config).toMatchObject({ playerNames: ['', '', ''], randomPreset: 'off', showCategoryHint: false });
  await everythingIsWritten();
  expect(await namesIn('Family')).toEqual(['Ann', '', '']);
  expect(await list('Friends')).toMatchObject({ playerNames: '["","",""]', fibsterCount: 1 });
});

test('what another page does while a list is being saved stays', async () => {
  const other = game(restarted());
  const db = container.get(dbProvider);
  const insert = db.insertSavedPlayerList.bind(db);
  const saving = vi.spyOn(db, 'insertSavedPlayerList');
  const meanwhile = (act: () => unknown) =>
    saving.mockImplementationOnce(async (row) => {
      const id = await insert(row);
      await act();
      return id;
    });
  meanwhile(() => other.updatePlayerName(0, 'Kim'));
  await game().createSavedPlayerList('Family');
  expect(game(restarted()).state.config.playerNames[0]).toBe('Kim');
  await expect.poll(() => namesIn('Family')).toEqual(['Kim', '', '']);

  meanwhile(async () => {
    await other.loadSavedPlayerList(await list('Family'));
    other.updatePlayerName(0, 'Ann');
  });
  game().switchToUnsavedGame();
  await game().createSavedPlayerList('Friends');
  expect(game().activeListId).toBe((await list('Family')).id);
  await expect.poll(() => namesIn('Family')).toEqual(['Ann', '', '']);
  expect(await namesIn('Friends')).toEqual(['Kim', '', '']);
});

test('a group is loaded with its own settings, after what waits to be written', async () => {
  game().addCategory('food');
  game().updatePlayerName(0, 'Ann');
  await game().createSavedPlayerList('Family');
  const shown = await list('Family'); // as a screen that was opened earlier shows it
  game().switchToUnsavedGame();
  game().updatePlayerName(0, 'Kim');
  game().setRandomPreset('custom');
  game().setCustomRange(0, 3);
  await game().createSavedPlayerList('Friends');
  game().addPlayerName();
  expect(await game().loadSavedPlayerList(shown)).toBeUndefined();
  expect(game().state.config).toMatchObject({
    playerNames: ['Ann', '', ''],
    randomPreset: 'off',
    customMinFibsters: undefined,
    wordCategoryKeys: ['food'],
  });
  expect(await namesIn('Friends')).toEqual(['Kim', '', '', '']);

  game().updatePlayerName(0, 'Anna');
  await game().loadSavedPlayerList(shown);
  expect(game().state.config.playerNames[0]).toBe('Anna');
  expect((await lists()).map(({ name }) => name)).toHaveLength(2);
});

test.each([
  ['off', 5, 2],
  ['off', 2, undefined],
  ['chaos', 0, undefined],
] as const)(
  'a list with the preset %s and %i fibsters says how many it plays with',
  async (randomPreset, fibsterCount, told) => {
    const id = await container.get(databaseServiceProvider).createSavedPlayerList({
      name: 'Old',
      playerNames: '["A","B","C"]',
      fibsterCount,
      randomPreset,
      customMaxFibsters: 9,
      customWeights: '{"2":1,"9":1}',
    });
    expect(await game().loadSavedPlayerList(await list('Old'))).toBe(told);
    expect(game().activeListId).toBe(id);
    expect(game().state.config).toMatchObject({ customMaxFibsters: 3, customWeights: { 2: 1 } });
  },
);

test('a list that is gone or makes no sense changes nothing', async () => {
  await game().createSavedPlayerList('Family');
  const family = await list('Family');
  game().switchToUnsavedGame();
  const { config } = game().state;
  for (const playerNames of ['[]', '[1]', 'no JSON']) {
    await container.get(dbProvider).updateSavedPlayerList(family.id, { playerNames });
    await expect(game().loadSavedPlayerList(family)).rejects.toThrow();
  }
  await game().deleteSavedPlayerList(family.id);
  await expect(game().loadSavedPlayerList(family)).rejects.toThrow();
  expect(game().state.config).toBe(config);
  expect(game().activeListId).toBeUndefined();
});

test('lists are renamed and deleted', async () => {
  const id = await game().createSavedPlayerList('Family');
  expect(await game().savedPlayerListNameExists('Family')).toBe(true);
  expect(await game().savedPlayerListNameExists('Family', id)).toBe(false);
  expect(await game().renameSavedPlayerList(id, 'Us')).toBe(true);
  expect((await container.get(savedPlayerListsProvider)).map(({ name }) => name)).toEqual(['Us']);
  expect(await game().deleteSavedPlayerList(id)).toBe(true);
  expect(game().activeListId).toBeUndefined();
  expect(await container.get(savedPlayerListsProvider)).toEqual([]);
});

test('two pages of the game change one set-up, and the list that it belongs to', async () => {
  const reopened = async () => {
    await new Promise((resolve) => setTimeout(resolve));
    const next = restarted();
    await next.get(activePlayerListProvider).restore();
    return game(next);
  };
  const family = await game().createSavedPlayerList('Family');
  const other = await reopened();
  expect(other.activeListId).toBe(family);
  other.addPlayerName();
  other.updatePlayerName(3, 'Kim');
  game().setShowFibsterCount(true);
  expect(game().state.config).toMatchObject({ playerNames: ['', '', '', 'Kim'], showFibsterCount: true });
  await expect.poll(() => list('Family')).toMatchObject({ playerNames: '["","","","Kim"]', showFibsterCount: true });

  other.switchToUnsavedGame();
  game().updatePlayerName(0, 'Ann');
  expect(game().activeListId).toBeUndefined();
  expect((await reopened()).activeListId).toBeUndefined();
  expect(await namesIn('Family')).toEqual(['', '', '', 'Kim']);

  await other.loadSavedPlayerList(await list('Family'));
  localStorage.setItem('game_config_v1', 'damaged');
  const damaged = await reopened();
  damaged.updatePlayerName(0, 'Max');
  expect(damaged.activeListId).toBeUndefined();
  expect(await namesIn('Family')).toEqual(['', '', '', 'Kim']);
});

test('selected categories that cannot be played any more are dropped, those of the game in use only', async () => {
  const service = container.get(customCategoryServiceProvider);
  const pets = await service.createCategory('Pets');
  await service.addWordsToCategory(pets, [{ word: 'Rex', hint: null }]);
  const selected = () => game().state.config.wordCategoryKeys;
  for (const key of ['food', `custom_${pets}`, 'family_food', 'gone']) game().addCategory(key);
  await expect.poll(() => selected()).toEqual(['food', `custom_${pets}`, 'family_food']);

  game().setGameMode('questions');
  game().addCategory('deep_dark');
  game().addCategory('gone');
  await service.deleteCategory(pets);
  await expect.poll(() => game().state.config.questionCategoryKeys).toEqual(['deep_dark']);
  expect(selected()).toContain(`custom_${pets}`);
  game().setGameMode('words');
  await expect.poll(() => selected()).toEqual(['food', 'family_food']);
});

test('the list of one game does not clean up the other, where both have a category of one key', async () => {
  const questions = container.get(customQuestionServiceProvider);
  const trip = await questions.createCategory('Trip');
  const group = await questions.createGroup(trip, 'Group');
  for (const question of ['Where?', 'When?']) await questions.createQuestion(trip, group, question);
  const withoutWords = await container.get(customCategoryServiceProvider).createCategory('Pets');
  expect(withoutWords).toBe(trip);

  const keys = [`custom_${trip}`];
  new GameConfigStorageService().save({ ...defaultConfig, wordCategoryKeys: keys, questionCategoryKeys: keys });
  const next = game();
  await Promise.resolve(); // the words are being loaded
  next.setGameMode('questions');
  await everythingIsWritten();
  expect(next.state.config.questionCategoryKeys).toEqual(keys);
  next.setGameMode('words');
  await expect.poll(() => next.state.config.wordCategoryKeys).toEqual([]);
});

test('a set-up that could not be read at first is not cleaned up by the list of the other game', async () => {
  game().setGameMode('questions');
  game().addCategory('deep_dark');
  const next = restarted();
  vi.spyOn(localStorage, 'getItem').mockImplementationOnce(() => {
    throw new Error('denied');
  });
  expect(game(next).state.config.gameMode).toBe('words');
  await expect.poll(() => game(next).state.config.gameMode).toBe('questions');
  expect(game(next).state.config.questionCategoryKeys).toEqual(['deep_dark']);
});

test('nothing is dropped while the categories cannot be read', async () => {
  game().addCategory('gone');
  const next = restarted();
  const failed = vi.spyOn(next.get(dbProvider), 'getAllCustomCategories').mockRejectedValue(new Error('busy'));
  game(next).addCategory('food');
  await expect.poll(() => failed).toHaveBeenCalled();
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(game(next).state.config.wordCategoryKeys).toEqual(['gone', 'food']);
});
