import { debugLog } from '../../platform/debug_log';
import { pick, shuffled } from '../helpers/random';
import type { GameQuestionSet, Question, QuestionCategory, QuestionGroup } from '../models/question';

/** A group needs a question for the players and another one for the fibsters. */
const isGroupValid = (group: QuestionGroup) => group.questions.length >= 2;

export const canCategorySupportFibsters = (category: QuestionCategory) => category.groups.some(isGroupValid);

/**
 * Draws a group that has not been played, and the questions of the round from it.
 * When every group of the category has been played, all played groups are forgotten.
 */
export function selectQuestionsForGame(
  category: QuestionCategory,
  { fibsterCount, playerCount }: { fibsterCount: number; playerCount: number },
  usedGroupKeys: Set<string>,
): GameQuestionSet {
  const groups = category.groups.filter(isGroupValid);
  if (groups.every((group) => usedGroupKeys.has(group.groupKey))) {
    debugLog(() => 'All question groups have been used, resetting tracking');
    usedGroupKeys.clear();
  }
  const { groupKey, answerType, questions } = pick(groups.filter((group) => !usedGroupKeys.has(group.groupKey)));
  const [mainQuestion, ...others] = shuffled(questions).map((textKey): Question => ({ textKey, answerType }));
  const drawn = Array.from({ length: fibsterCount }, () => pick(others));
  return { mainQuestion, fibsterQuestions: fibsterCount === playerCount ? others : drawn, sourceGroup: groupKey };
}
