import { atom } from 'jotai/vanilla';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { familyCategoriesProvider } from '../../logic/config/category_providers';
import {
  availableQuestionCategoriesV2Provider,
  categories as builtInQuestionCategories,
} from '../../logic/config/question_categories_v2';
import { categories as builtInWordCategories } from '../../logic/config/word_categories';
import { cached } from '../../logic/container';
import { gameStateProvider } from '../../logic/controllers/game_controller';
import { CustomWordCategory, customCategoryKey, customIdOf, isCustomKey } from '../../logic/models/custom_category';
import type { QuestionCategory } from '../../logic/models/question';
import type { WordCategory } from '../../logic/models/word_category';
import { customCategoriesProvider } from '../../logic/services/custom_category_service';
import { customQuestionCategoriesProvider } from '../../logic/services/custom_question_service';

/** What a tile shows of its category, which is one of words or one of questions. */
export type CategoryDisplayData = {
  readonly key: string;
  readonly wordCategory?: WordCategory;
  readonly questionCategory?: QuestionCategory;
  /** How many words or questions can be played. */
  readonly totalCount: number;
  readonly isEmpty: boolean;
  readonly isCustom: boolean;
};

export function getLocalizedName(localizations: AppLocalizations, category: CategoryDisplayData): string {
  const { key, wordCategory, questionCategory } = category;
  if (wordCategory instanceof CustomWordCategory) return wordCategory.name;
  if (!questionCategory) return localizedCategoryLabel(localizations, key);
  const { nameKey } = questionCategory;
  return isCustomKey(key) ? nameKey : localizations[nameKey as 'qg_category_christmas'];
}

/** What a category is called, as far as its key tells: the word category where a question category shares the key. */
export function localizedCategoryLabel(localizations: AppLocalizations, key: string): string {
  if (isCustomKey(key)) return localizations.customPrefix + customIdOf(key);
  return (
    localizations[`category_${key as 'animals'}`] ??
    localizations[`qg_category_${key as 'christmas'}`] ??
    localizations[`cat_${key as 'family_animals'}`] ??
    key
  );
}

const gameModeProvider = atom((get) => get(gameStateProvider).config.gameMode);

/** The built-in categories of the game mode in use. */
export const builtInCategoryDisplayProvider = atom((get) =>
  get(gameModeProvider) === 'words'
    ? builtInWordCategories.map(displayWords)
    : builtInQuestionCategories.map(displayQuestions),
);

/** The user's own categories of the game mode in use, also what cannot be played yet. */
export const ownCategoryDisplayProvider = cached(async (get) => {
  if (get(gameModeProvider) === 'words') return (await get(customCategoriesProvider)).map(displayWords);
  const [rows, playable] = await Promise.all([
    get(customQuestionCategoriesProvider),
    get(availableQuestionCategoriesV2Provider),
  ]);
  return rows.map(({ id, name }) => {
    const key = customCategoryKey(id);
    return displayQuestions(playable.find((category) => category.key === key) ?? { key, nameKey: name, groups: [] });
  });
});

/** Both, the user's own ones last. */
export const allCategoryDisplayProvider = cached(async (get) => [
  ...get(builtInCategoryDisplayProvider),
  ...(await get(ownCategoryDisplayProvider)),
]);

export const familyCategoryDisplayProvider = atom((get) => get(familyCategoriesProvider).map(displayWords));

const displayWords = (wordCategory: WordCategory): CategoryDisplayData => ({
  ...display(wordCategory.key, wordCategory.wordCount),
  wordCategory,
});

const displayQuestions = (questionCategory: QuestionCategory): CategoryDisplayData => ({
  ...display(questionCategory.key, questionCategory.groups.flatMap((group) => group.questions).length),
  questionCategory,
});

const display = (key: string, totalCount: number) => ({
  key,
  totalCount,
  isEmpty: totalCount === 0,
  isCustom: isCustomKey(key),
});
