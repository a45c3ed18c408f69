import { atom, useAtomValue } from 'jotai';
import type { AppLocalizations } from '../l10n/app_localizations';

/** The texts of the language on show. */
export const localizationsProvider = atom<AppLocalizations>();

/** Every text that a screen shows; the screen follows a change of language. */
export function useLoc(): AppLocalizations {
  const localizations = useAtomValue(localizationsProvider);
  if (!localizations) throw new Error('The texts are loaded before the first screen');
  return localizations;
}
