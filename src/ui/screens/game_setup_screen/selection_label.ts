/*
 * Turns selected category keys into one line of text. It copes with three states of the category
 * list: still loading, failed, and loaded. An empty selection reads as all categories once loading
 * is over.
 */
import type { AppLocalizations } from '../../../l10n/app_localizations';
import type { Outcome } from '../../../logic/container';
import { type CategoryDisplayData, getLocalizedName, localizedCategoryLabel } from '../../models/category_display_data';

const shownWhenMany = 3;

/** The selected categories in a few words; "..." while the list of all categories is on its way. */
export function selectionLabel(
  loc: AppLocalizations,
  selection: readonly string[],
  all: Outcome<readonly CategoryDisplayData[]> | undefined,
): string {
  if (!all) return '...';
  // Duplicates would spoil the comparison of sizes below and the "+" count.
  const keys = [...new Set(selection)];
  // Without a list, names are made from the keys alone, and a full selection cannot be recognised.
  if (!all.value) return join(keys.map((key) => localizedCategoryLabel(loc, key))) || loc.allCategories;

  const categories = new Map(all.value.map((category) => [category.key, category]));
  if (keys.length === categories.size && keys.every((key) => categories.has(key))) return loc.allCategories;
  const names = keys.map((key) => {
    const category = categories.get(key);
    return category ? getLocalizedName(loc, category) : localizedCategoryLabel(loc, key);
  });
  if (names.length < 6) return join(names) || loc.allCategories;
  // Five names are written out in full; seven become the first three and "+4".
  return `${join(names.slice(0, shownWhenMany))} +${names.length - shownWhenMany}`;
}

const join = (names: readonly string[]) => names.join(', ');
