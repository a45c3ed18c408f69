/*
 * Waits for the check whether a review is due and, if so, asks for one through the database
 * service. A failure of the check or of the request is only logged, so the set-up screen goes on
 * undisturbed.
 */
import { useStore } from 'jotai';
import { useEffect } from 'react';
import { databaseServiceProvider } from '../../../logic/services/database_service';
import { maybeRequestReview, shouldShowReviewPromptProvider } from '../../../logic/services/review_prompt_service';
import { debugLog } from '../../../platform/debug_log';
import { useCached } from '../../use_cached';

/** Asks for a review in the store when one is due. */
export function useReviewRequest() {
  const container = useStore();
  const due = useCached(shouldShowReviewPromptProvider);
  // Runs again when the outcome changes; while it is still undefined, neither branch is taken.
  useEffect(() => {
    const log = (failure: unknown) => debugLog(() => `Review check failed: ${failure}`);
    if (due?.failure) log(due.failure);
    if (due?.value) maybeRequestReview(container.get(databaseServiceProvider)).catch(log);
  }, [container, due]);
}
