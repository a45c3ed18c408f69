import { debugLog } from '../../platform/debug_log';
import { readStored, store } from '../../platform/settings_store';

const key = 'whats_new_last_seen_version';
/** The last version that has news to show. Their screen names 4.2.1, which brought no others. */
export const currentVersionToShow = '4.2.0';

const log = (line: string) => debugLog(() => `VersionTrackingService: ${line}`);

/** Whether there is news that the user has not closed yet; while the browser refuses to tell, there is none. */
export function shouldShowWhatsNew(): boolean {
  try {
    const lastSeenVersion = readStored(key);
    log(`lastSeenVersion = ${lastSeenVersion ?? null}`);
    log(`_currentVersionToShow = ${currentVersionToShow}`);
    log(`shouldShowWhatsNew = ${lastSeenVersion !== currentVersionToShow}`);
    return lastSeenVersion !== currentVersionToShow;
  } catch (failure) {
    log(`Error in shouldShowWhatsNew: ${failure}`);
    return false;
  }
}

export function markVersionAsSeen(): void {
  if (store(key, currentVersionToShow)) log(`markVersionAsSeen = ${currentVersionToShow}`);
}
