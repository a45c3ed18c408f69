import type { AppLocalizations } from '../../l10n/app_localizations';
import { reportFailure } from './message_bar';

/** A write that changed no row has failed as well; there are no words for why. */
export async function mustChange(write: Promise<boolean>): Promise<void> {
  if (!(await write)) throw new Error();
}

/** Answers whether a write has changed something; if not, the user is told. */
export async function succeeds(loc: AppLocalizations, write: Promise<boolean>): Promise<boolean> {
  try {
    await mustChange(write);
    return true;
  } catch (failure) {
    reportFailure(loc, failure);
    return false;
  }
}
