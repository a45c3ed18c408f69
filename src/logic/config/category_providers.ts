import { atom } from 'jotai/vanilla';
import { atomFamily } from 'jotai-family';
import { cached } from '../container';
import { isCustomKey } from '../models/custom_category';
import type { WordCategory } from '../models/word_category';
import { customCategoriesProvider } from '../services/custom_category_service';
import * as FamilyCategories from './family_categories';
import * as WordCategories from './word_categories';

/** The playable word categories, the user's own ones last; those for families stand apart. */
export const availableCategoriesProvider = cached(async (get): Promise<WordCategory[]> => {
  const custom = await get(customCategoriesProvider);
  return [...WordCategories.categories, ...custom.filter((category) => category.customWords.length > 0)];
});

export const familyCategoriesProvider = atom(() => FamilyCategories.categories);

export const availableWordsForCategoryProvider = atomFamily((key: string) =>
  cached(async (get) => {
    if (isCustomKey(key)) return wordsOf(await get(customCategoriesProvider), key, 'Custom category');
    if (key.startsWith('family_')) return wordsOf(get(familyCategoriesProvider), key, 'Family category');
    return wordsOf(WordCategories.categories, key, 'Category');
  }),
);

function wordsOf(categories: readonly WordCategory[], key: string, kind: string) {
  const category = categories.find((candidate) => candidate.key === key);
  if (!category) throw new Error(`${kind} not found: ${key}`);
  return category.getAvailableWords();
}
