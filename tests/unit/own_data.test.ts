import { expect, test, vi } from 'vitest';
import { lookupAppLocalizations } from '../../src/l10n/app_localizations';
import { gameControllerProvider } from '../../src/logic/controllers/game_controller';
import { dbProvider } from '../../src/logic/database/providers';
import { customCategoriesProvider } from '../../src/logic/services/custom_category_service';
import { savedPlayerListsProvider } from '../../src/logic/services/database_service';
import { findForgottenContent } from '../../src/logic/services/own_content';
import { onUnsaved } from '../../src/platform/settings_store';
import { createTestContainer } from '../support/test_container';

const en = await lookupAppLocalizations('en');

test('a browser that keeps nothing is no failure before there is anything to keep', async () => {
  const container = createTestContainer();
  vi.stubGlobal('localStorage', undefined);
  const report = vi.fn();
  onUnsaved(report);
  expect(await container.get(savedPlayerListsProvider)).toEqual([]);
  expect(report).not.toHaveBeenCalled();
  container.get(gameControllerProvider).addPlayerName();
  expect(report).toHaveBeenCalledOnce();
});

test('the database is asked only once the user has made something, or the browser has forgotten that', async () => {
  const container = createTestContainer();
  localStorage.removeItem('has_own_data');
  const db = container.get(dbProvider);
  const reads = [
    vi.spyOn(db, 'getAllCustomCategories'),
    vi.spyOn(db, 'getAllCustomQuestionCategories'),
    vi.spyOn(db, 'getAllSavedPlayerLists'),
  ];
  const game = container.get(gameControllerProvider);
  await game.startGame(en);
  game.setGameMode('questions');
  await game.startGame(en);
  expect(game.state.gameInProgress).toBe(true);
  expect(await container.get(savedPlayerListsProvider)).toEqual([]);
  for (const read of reads) expect(read).not.toHaveBeenCalled();

  await db.insertCustomCategory('Pets'); // noted in a run that ended before the browser had stored the note
  vi.stubGlobal('navigator', { storage: { getDirectory: async () => ({ getDirectoryHandle: async () => ({}) }) } });
  expect(await container.get(customCategoriesProvider)).toEqual([]);
  await findForgottenContent(container);
  expect(await container.get(customCategoriesProvider)).toMatchObject([{ name: 'Pets' }]);
  expect(localStorage.getItem('has_own_data')).toBe('true');
});

const safari = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15 Version/18.0 Safari/604.1';
const firefox = 'Mozilla/5.0 (Android 15; Mobile; rv:140.0) Gecko/140.0 Firefox/140.0';
const chrome = 'Mozilla/5.0 (Linux; Android 15) AppleWebKit/537.36 Chrome/140.0.0.0 Mobile Safari/537.36';

test.each([
  ['a private window of Safari', safari, 'UnknownError', true],
  ['a private window of Firefox', firefox, 'SecurityError', true],
  ['Firefox on a full phone', firefox, 'UnknownError', false],
  ['Chrome on a full phone', chrome, 'InvalidStateError', false],
])('%s is not taken for another', async (_, userAgent, name, keepsNothing) => {
  const container = createTestContainer();
  localStorage.removeItem('has_own_data');
  const failure = new DOMException('Cannot be opened', name);
  vi.stubGlobal('navigator', { userAgent, storage: { getDirectory: () => Promise.reject(failure) } });
  const game = container.get(gameControllerProvider);
  game.addCategory('custom_1');
  const outcome = await container.get(customCategoriesProvider).catch((failure) => failure);
  expect(outcome).toEqual(keepsNothing ? [] : failure);
  await expect.poll(() => game.state.config.wordCategoryKeys).toEqual(keepsNothing ? [] : ['custom_1']);
  expect(localStorage.getItem('has_own_data')).toBe(keepsNothing ? 'false' : null);
});
