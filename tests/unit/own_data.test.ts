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
