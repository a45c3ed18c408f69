import type { AppLocalizations } from '../../l10n/app_localizations';

/**
 * The text of a built-in word or hint; the index counts when the key has no number of its own.
 * Of an unknown word the key comes back, with the number that was looked up.
 */
export function wordForCategory(localizations: AppLocalizations, key: string, index = -1): string {
  const parts = key.split('_');
  if (parts.length < 3 || parts[0] !== 'word') return key;
  const text = localizations[key as 'word_animals_0'];
  if (text) return text;
  const numberAt = parts[1] === 'family' && parts.length > 3 ? 3 : 2;
  const number = /^[-+]?\d+$/.test(parts[numberAt]) ? Number(parts[numberAt]) : index;
  const hint = parts[numberAt + 1] === 'hint' ? '_hint' : '';
  const textKey = `${parts.slice(0, numberAt).join('_')}_${number}${hint}`;
  return localizations[textKey as 'word_animals_0'] ?? textKey;
}
