import { atom, type Getter } from 'jotai/vanilla';
import { atomWithDefault } from 'jotai/vanilla/utils';
import { atomFamily } from 'jotai-family';
import { tellOtherPages } from '../../platform/other_pages';
import { type Cached, cached } from '../container';
import { connect } from './connection';

/** A test puts a database of its own in its place. */
export const dbProvider = atomWithDefault(() => connect());

/** How often other pages have changed what is read under a key. */
export const changesElsewhere = atomFamily((_key: string) => atom(0));

/**
 * A cached value of what the user has made. `container.set(provider)` has it read again here, and in other pages all
 * that is read under its key.
 */
export function shared<T>(key: 'lists' | 'words' | 'questions', load: (get: Getter) => Promise<T>): Cached<T> {
  const changed = `changed_${key}`;
  const value = cached((get) => {
    get(changesElsewhere(changed));
    return load(get);
  });
  return atom(
    (get) => get(value),
    (_, set) => {
      set(value);
      tellOtherPages(changed);
    },
  );
}

export const groupsForCategoryProvider = atomFamily((categoryId: number) =>
  shared('questions', (get) => get(dbProvider).getGroupsForCategory(categoryId)),
);

export const questionsForGroupProvider = atomFamily((groupId: number) =>
  shared('questions', (get) => get(dbProvider).getQuestionsForGroup(groupId)),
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
