import type { AppLocalizations } from '../../l10n/app_localizations';
import { debugLog } from '../../platform/debug_log';
import {
  availableCategoriesProvider,
  availableWordsForCategoryProvider,
  familyCategoriesProvider,
} from '../config/category_providers';
import { categories as builtInCategories } from '../config/word_categories';
import { type Container, read } from '../container';
import { pick, pickUnused } from '../helpers/random';
import { CustomWordCategory } from '../models/custom_category';
import { currentCategoryKeys, type GameConfig } from '../models/game_config';
import type { CategoryWord } from '../models/word_category';
import { playable, type Round } from './round';

/** Draws a category and a word that has not been played. */
export async function buildWordRound(
  container: Container,
  config: GameConfig,
  localizations: AppLocalizations,
  usedWordKeys: Set<string>,
): Promise<Round> {
  const categories = await playable(config, builtInCategories, () => read(container, availableCategoriesProvider));
  const keys = categories.map(({ key }) => key);
  const familyKeys = container.get(familyCategoriesProvider).map(({ key }) => key);
  debugLog(() => `availableCategories: ${[...keys, ...familyKeys].join(', ')}`);

  const selected = currentCategoryKeys(config).filter((key) => keys.includes(key) || familyKeys.includes(key));
  const categoryKeys = selected.length > 0 ? selected : keys;
  const finalCategory = pick(categoryKeys);
  const words = await read(container, availableWordsForCategoryProvider(finalCategory));
  if (words.length === 0) throw new Error(`No words available in chosen category: ${finalCategory}`);

  debugLog(() => describeWords(words, usedWordKeys));
  const resetLog = 'All words have been used, resetting word tracking';
  const word = pickUnused(words, ({ key }) => key, usedWordKeys, resetLog);
  usedWordKeys.add(word.key);
  const category = categories.find(({ key }) => key === finalCategory);
  const state = {
    finalCategory,
    finalCategoryName: category instanceof CustomWordCategory ? category.name : undefined,
    secretWord: word.getLocalizedWord(localizations),
    hintWord: (config.showFibsterHint && word.getLocalizedHint(localizations)) || '',
    secretWordSvgPath: word.svgPath,
  };
  return { state, categoryKeys, secretKey: word.key };
}

function describeWords(words: readonly CategoryWord[], usedWordKeys: ReadonlySet<string>): string {
  const keys = words.map(({ key }) => key);
  const unused = keys.filter((key) => !usedWordKeys.has(key));
  return `availableWords: (${keys.join(', ')})\nunusedWords: (${unused.join(', ')})`;
}
