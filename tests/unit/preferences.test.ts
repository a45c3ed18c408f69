import { beforeEach, expect, test, vi } from 'vitest';
import type { Container } from '../../src/logic/container';
import { dbProvider } from '../../src/logic/database/providers';
import { activePlayerListProvider } from '../../src/logic/services/active_player_list';
import { databaseServiceProvider } from '../../src/logic/services/database_service';
import { markGameAsFinished, maybeRequestReview } from '../../src/logic/services/review_prompt_service';
import { markVersionAsSeen, shouldShowWhatsNew } from '../../src/logic/services/version_tracking_service';
import { isAvailable, requestReview } from '../../src/platform/store_review';
import { createTestContainer } from '../support/test_container';

vi.mock('../../src/platform/store_review', () => ({ isAvailable: vi.fn(), requestReview: vi.fn() }));

let container: Container;
beforeEach(() => {
  container = createTestContainer();
  vi.clearAllMocks();
});

const refuse = () => vi.stubGlobal('localStorage', undefined);

test('news is shown until it was closed once, and not while the browser refuses to tell', () => {
  expect(shouldShowWhatsNew()).toBe(true);
  localStorage.setItem('whats_new_last_seen_version', '4.1.0');
  expect(shouldShowWhatsNew()).toBe(true);
  markVersionAsSeen();
  expect(shouldShowWhatsNew()).toBe(false);
  refuse();
  expect(shouldShowWhatsNew()).toBe(false);
});

test('a review is asked for once, after the fourth finished round', async () => {
  const games = container.get(databaseServiceProvider);
  const play = async (finished = true) => {
    const id = await games.startGame({
      categoryKeys: ['food'],
      finalCategoryKey: 'food',
      fibsterCount: 1,
      languageCode: 'en',
      playerNames: ['Ann', 'Ben'],
      secretWordKey: 'word_food_3',
      showCategoryHint: true,
    });
    if (!finished) return;
    await games.finishGame(id);
    markGameAsFinished();
  };
  for (const finished of [true, true, true, false]) await play(finished);
  await maybeRequestReview(games);
  expect(isAvailable).not.toHaveBeenCalled();

  vi.mocked(isAvailable).mockResolvedValue(false);
  await play();
  await maybeRequestReview(games);
  await maybeRequestReview(games); // waits for the next round
  expect(isAvailable).toHaveBeenCalledOnce();
  expect(requestReview).not.toHaveBeenCalled();

  vi.mocked(isAvailable).mockResolvedValue(true);
  for (let i = 0; i < 2; i++) {
    await play();
    await maybeRequestReview(games);
  }
  expect(requestReview).toHaveBeenCalledOnce();
});

test('the saved list in use is in use again after a restart', async () => {
  const add = (name: string) => container.get(dbProvider).insertSavedPlayerList({ name, playerNames: '["Ann"]' });
  const [family, friends] = [await add('Family'), await add('Friends')];
  container.get(activePlayerListProvider).setActiveList(family);

  const restart = () => createTestContainer(container).get(activePlayerListProvider);
  const restarted = restart();
  expect(restarted.state).toBeUndefined();
  await restarted.restore();
  expect(restarted.state).toBe(family);

  const db = container.get(dbProvider);
  vi.spyOn(db, 'getSavedPlayerListById').mockRejectedValueOnce(new Error('busy'));
  const delayed = restart();
  await delayed.restore();
  expect(delayed.state).toBeUndefined();
  await delayed.restore();
  expect(delayed.state).toBe(family);

  const hasty = restart();
  hasty.setActiveList(friends);
  await hasty.restore();
  expect(hasty.state).toBe(friends);

  await container.get(dbProvider).deleteSavedPlayerList(friends);
  const without = restart();
  await without.restore();
  expect(without.state).toBeUndefined();
  expect(localStorage.getItem('active_player_list_id')).toBeNull();
});
