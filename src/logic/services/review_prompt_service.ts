// Asks for a review in the store: once, when a few rounds have been finished. In a browser it ends at `isAvailable`,
// which says no: only an app from a store can show that dialog.
import { debugLog } from '../../platform/debug_log';
import { getFlag, store } from '../../platform/settings_store';
import { isAvailable, requestReview } from '../../platform/store_review';
import { cached } from '../container';
import { type DatabaseService, databaseServiceProvider } from './database_service';

const finishedKey = 'justFinishedGame';
const promptedKey = 'hasPromptedReview';
const roundsBeforeReview = 4;

export function markGameAsFinished(): void {
  debugLog(() => 'ReviewPromptService.markGameAsFinished');
  store(finishedKey, true);
}

export async function shouldShowReviewPrompt(games: DatabaseService): Promise<boolean> {
  if (!getFlag(finishedKey) || getFlag(promptedKey)) return false;
  const sessionCount = await games.getSessionCount();
  debugLog(() => `ReviewPromptService.shouldShowReviewPrompt sessionCount: ${sessionCount}`);
  return sessionCount >= roundsBeforeReview;
}

export async function maybeRequestReview(games: DatabaseService): Promise<void> {
  if (!(await shouldShowReviewPrompt(games))) return;
  const available = await isAvailable();
  debugLog(() => `isAvailable: ${available}`);
  if (available) {
    await requestReview();
    store(promptedKey, true);
  }
  store(finishedKey, false);
}

/** Computed again only after an invalidation. */
export const shouldShowReviewPromptProvider = cached((get) => shouldShowReviewPrompt(get(databaseServiceProvider)));
