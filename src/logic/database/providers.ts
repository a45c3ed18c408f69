import { atomWithDefault } from 'jotai/vanilla/utils';
import { atomFamily } from 'jotai-family';
import { cached } from '../container';
import { connect } from './connection';

/** A test puts a database of its own in its place. */
export const dbProvider = atomWithDefault(() => connect());

export const groupsForCategoryProvider = atomFamily((categoryId: number) =>
  cached((get) => get(dbProvider).getGroupsForCategory(categoryId)),
);

export const questionsForGroupProvider = atomFamily((groupId: number) =>
  cached((get) => get(dbProvider).getQuestionsForGroup(groupId)),
);

/** The groups that can be played: those with two or more questions. */
export const validGroupsForCategoryProvider = atomFamily((categoryId: number) =>
  cached(async (get) => {
    const groups = await get(groupsForCategoryProvider(categoryId));
    const questions = await Promise.all(groups.map((group) => get(questionsForGroupProvider(group.id))));
    return groups.filter((_, i) => questions[i].length >= 2);
  }),
);

/** How many questions the category's playable groups hold. */
export const validQuestionCountProvider = atomFamily((categoryId: number) =>
  cached(async (get) => {
    const groups = await get(validGroupsForCategoryProvider(categoryId));
    const questions = await Promise.all(groups.map((group) => get(questionsForGroupProvider(group.id))));
    return questions.flat().length;
  }),
);
