import { pick, pickUnused, shuffled } from '../helpers/random';
import {
  areEnoughQuestions,
  type GameQuestionSet,
  type Question,
  type QuestionCategory,
  type QuestionGroup,
} from '../models/question';

const isGroupValid = ({ questions }: QuestionGroup) => areEnoughQuestions(questions.length);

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
  const resetLog = 'All question groups have been used, resetting tracking';
  const { groupKey, answerType, questions } = pickUnused(groups, (group) => group.groupKey, usedGroupKeys, resetLog);
  const [mainQuestion, ...others] = shuffled(questions).map((textKey): Question => ({ textKey, answerType }));
  // Each fibster's own draw; when everybody is one, all the other questions go round.
  const drawn = Array.from({ length: fibsterCount }, () => pick(others));
  return { mainQuestion, fibsterQuestions: fibsterCount === playerCount ? others : drawn, sourceGroup: groupKey };
}
