// Whether the phone holds anything that the user made. As long as it doesn't, nobody waits for the database.
import { getText, store } from './settings_store';

const key = 'has_own_data';
let madeNow = false; // a browser that keeps nothing forgets it as well

/** Called when the user makes something: from then on the browser is asked not to clear it when the phone runs short of room. */
export function keepData(): void {
  if (madeNow) return;
  madeNow = true;
  store(key, true);
  navigator.storage?.persist?.().catch(() => {});
}

/** Answers what the user has made; nothing at once, without a look into the database, when that is known. */
export async function readOwn<T>(read: () => Promise<T[]>): Promise<T[]> {
  return madeNow || (await hasOwnData()) ? read() : [];
}

async function hasOwnData(): Promise<boolean> {
  const known = getText(key);
  if (known !== undefined) return known === 'true';
  const found = await hasDatabase(); // of a version that did not note it
  if (getText(key) === undefined) store(key, found);
  return found || madeNow;
}

async function hasDatabase(): Promise<boolean> {
  try {
    await (await navigator.storage.getDirectory()).getDirectoryHandle('.opfs-sahpool');
    return true;
  } catch {
    return false;
  }
}
