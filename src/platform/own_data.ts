// Whether the phone holds anything that the user made. As long as it doesn't, nobody waits for the database.
import { databaseFolder, openFolder } from './file_storage';
import { getText, note, store } from './settings_store';

const key = 'has_own_data';
let madeNow = false; // for a browser that keeps no settings

/** Called before something of the user's is stored: the browser is asked not to clear it when the phone runs short of room. */
export function keepData(): void {
  if (madeNow) return;
  madeNow = true;
  store(key, true);
  navigator.storage?.persist?.().catch(() => {});
}

export async function hasOwnData(): Promise<boolean> {
  if (getText(key) === undefined) {
    const found = await hasDatabase(); // of a version that did not note it
    if (getText(key) === undefined) note(key, found);
  }
  return madeNow || getText(key) === 'true';
}

/** There is one as soon as a round has been logged. */
export async function hasDatabase(): Promise<boolean> {
  try {
    const folder = await openFolder();
    return !!(await folder?.getDirectoryHandle(databaseFolder));
  } catch (failure) {
    if ((failure as Error).name === 'NotFoundError') return false;
    throw failure;
  }
}
