import type { AppLocalizations } from '../../l10n/app_localizations';
import { debugLog } from '../../platform/debug_log';
import {
  availableQuestionCategoriesV2Provider,
  categories as builtInCategories,
} from '../config/question_categories_v2';
import { type Container, read } from '../container';
import { dbProvider } from '../database/providers';
import { pick, shuffled } from '../helpers/random';
import { isCustomKey } from '../models/custom_category';
import { currentCategoryKeys, type GameConfig } from '../models/game_config';
import type { Player } from '../models/game_state';
import { customQuestionKey, type QuestionCategory } from '../models/question';
import { canCategorySupportFibsters, selectQuestionsForGame } from '../services/question_selector';
import { playable, type Round } from './round';

type Questions = {
  readonly categories: readonly QuestionCategory[];
  /** The texts of the questions that the user wrote, by their keys. */
  readonly ownTexts: ReadonlyMap<string, string>;
};

/** Draws a category and a group of questions that has not been played, and deals the questions. */
export async function buildQuestionRound(
  container: Container,
  config: GameConfig,
  players: readonly Player[],
  localizations: AppLocalizations,
  usedGroupKeys: Set<string>,
): Promise<Round> {
  const builtIn: Questions = { categories: builtInCategories, ownTexts: new Map() };
  const { categories, ownTexts } = await playable(config, builtIn, () => loadQuestions(container));
  const textOf = (key: string) =>
    isCustomKey(key) ? (ownTexts.get(key) ?? '') : localizations[key as 'qg_christmas_g0_q0'];

  const fibsterCount = players.filter((player) => player.isFibster).length;
  const eligible = eligibleCategories(
    categories.map((category) => withoutEmptyQuestions(category, textOf)),
    config,
  );
  if (eligible.length === 0)
    throw new Error(`No valid question categories available from selected categories for ${fibsterCount} fibsters`);
  const category = pick(eligible);
  const counts = { fibsterCount, playerCount: players.length };
  const { mainQuestion, fibsterQuestions, sourceGroup } = selectQuestionsForGame(category, counts, usedGroupKeys);
  usedGroupKeys.add(sourceGroup);

  const currentQuestion = textOf(mainQuestion.textKey);
  const fakeQuestions = fibsterQuestions.map(({ textKey }) => textOf(textKey));
  return {
    state: {
      finalCategory: category.key,
      finalCategoryName: isCustomKey(category.key) ? category.nameKey : undefined,
      currentQuestion,
      fakeQuestions,
      playerQuestions: deal(players, currentQuestion, fakeQuestions),
    },
    categoryKeys: eligible.map(({ key }) => key),
    secretKey: mainQuestion.textKey,
  };
}

async function loadQuestions(container: Container): Promise<Questions> {
  const categories = await read(container, availableQuestionCategoriesV2Provider);
  debugLog(() => `availableQuestionCategories: ${categories.map(({ key }) => key).join(', ')}`);
  const hasOwn = categories.some(({ key }) => isCustomKey(key));
  const rows = hasOwn ? await container.get(dbProvider).getAllCustomQuestions() : [];
  return { categories, ownTexts: new Map(rows.map(({ id, question }) => [customQuestionKey(id), question])) };
}

/** An editor may leave a question empty; nobody is to be asked that. */
function withoutEmptyQuestions(category: QuestionCategory, textOf: (key: string) => string): QuestionCategory {
  const groups = category.groups.map((group) => ({
    ...group,
    questions: group.questions.filter((key) => textOf(key).trim() !== ''),
  }));
  return { ...category, groups };
}

/** The selected categories, or all when nothing is selected, as far as they can be played. */
function eligibleCategories(categories: readonly QuestionCategory[], config: GameConfig): QuestionCategory[] {
  const candidates = categories.filter(canCategorySupportFibsters);
  const selected = currentCategoryKeys(config);
  if (selected.length === 0) return candidates;
  return selected.flatMap((key) => candidates.filter((category) => category.key === key));
}

/** Every fibster gets one of the fibsters' questions in turn, everybody else the real one. */
function deal(players: readonly Player[], question: string, fakeQuestions: readonly string[]): Map<string, string> {
  const fakes = shuffled(fakeQuestions);
  let dealt = 0;
  return new Map(players.map(({ name, isFibster }) => [name, isFibster ? fakes[dealt++ % fakes.length] : question]));
}
