/** The kind of answer that a question asks for. */
export type AnswerType = 'number' | 'text' | 'rating' | 'frequency';

/** A question by its key: the text is looked up when a round is built. */
export type Question = {
  readonly textKey: string;
  readonly answerType: AnswerType;
};

/** The key of a question that the user wrote. */
export const customQuestionKey = (id: number) => `custom_${id}`;

/** Questions that can stand for one another: the players get one of them, the fibsters another. */
export type QuestionGroup = {
  readonly groupKey: string;
  readonly answerType: AnswerType;
  /** The keys of the questions. */
  readonly questions: readonly string[];
};

/** Whether a group of so many can be played: it needs a question for the players and another one for the fibsters. */
export const areEnoughQuestions = (count: number) => count >= 2;

export type QuestionCategory = {
  readonly key: string;
  /** The key of the name's text; of a category that the user made, the name itself. */
  readonly nameKey: string;
  readonly groups: readonly QuestionGroup[];
};

/** The questions of one round. */
export type GameQuestionSet = {
  readonly mainQuestion: Question;
  readonly fibsterQuestions: readonly Question[];
  readonly sourceGroup: string;
};
