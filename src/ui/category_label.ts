import type { AppLocalizations } from '../l10n/app_localizations';
import { isCustomKey } from '../logic/models/custom_category';
import type { QuestionCategory } from '../logic/models/question';

/** What a category is called, as far as its key tells: the word category where a question category shares the key. */
export function localizedCategoryLabel(localizations: AppLocalizations, key: string): string {
  if (isCustomKey(key)) return localizations.customPrefix + key.replace('custom_', '');
  return (
    localizations[`category_${key as 'animals'}`] ??
    localizations[`qg_category_${key as 'christmas'}`] ??
    localizations[`cat_${key as 'family_animals'}`] ??
    key
  );
}

/** The user's own category has the name that the user gave it. */
export const questionCategoryName = (localizations: AppLocalizations, { key, nameKey }: QuestionCategory): string =>
  isCustomKey(key) ? nameKey : localizations[nameKey as 'qg_category_christmas'];
