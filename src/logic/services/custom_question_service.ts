/*
 * Stores the user's questions in three levels, category, group and question, and works out from
 * them what can be played. Groups are cached by category id and questions by group id, so a write
 * resets at most one entry and leaves the others as they are. The playable groups and their
 * question count are derived through `get` and follow such a reset by themselves. The database is
 * written before the reset; when that fails, the error goes to the caller and the cached values
 * stay.
 */
import { atom } from 'jotai/vanilla';
import { atomFamily } from 'jotai-family';
import { hasOwnData, keepData } from '../../platform/own_data';
import { type Container, cached, containerProvider } from '../container';
import type { AppDatabase } from '../database/database';
import { dbProvider, shared } from '../database/providers';
import type { CustomQuestionCategoriesV2Data, CustomQuestionGroupsV2Data } from '../database/schema';
import { areEnoughQuestions } from '../models/question';

/** Reads and writes the question categories that the user makes, with their groups and questions. */
export class CustomQuestionService {
  constructor(
    private readonly db: AppDatabase,
    private readonly container: Container,
  ) {}

  getCustomQuestionCategories(): Promise<CustomQuestionCategoriesV2Data[]> {
    return this.db.getAllCustomQuestionCategories();
  }

  async createCategory(name: string): Promise<number> {
    // Sets the mark that `customQuestionCategoriesProvider` checks; without it that provider would
    // answer an empty list even after the insert.
    keepData();
    const id = await this.db.insertCustomQuestionCategory(name);
    this.container.set(customQuestionCategoriesProvider);
    return id;
  }

  async updateCategory(id: number, name: string): Promise<boolean> {
    const changed = await this.db.updateCustomQuestionCategory(id, name);
    this.container.set(customQuestionCategoriesProvider);
    return changed;
  }

  /** Its groups and questions go with it. */
  async deleteCategory(id: number): Promise<boolean> {
    const deleted = await this.db.deleteCustomQuestionCategory(id);
    this.container.set(customQuestionCategoriesProvider);
    return deleted;
  }

  getGroupsForCategory(id: number): Promise<CustomQuestionGroupsV2Data[]> {
    return this.db.getGroupsForCategory(id);
  }

  async createGroup(categoryId: number, name: string): Promise<number> {
    const id = await this.db.insertCustomQuestionGroup(categoryId, name);
    this.container.set(groupsForCategoryProvider(categoryId));
    return id;
  }

  async updateGroup(id: number, name: string, answerType: string): Promise<boolean> {
    // Read for its category id, under which the groups are cached. A missing group is no failure
    // here, unlike a missing question: the update still runs and its answer is returned, only the
    // reset is skipped.
    const group = await this.db.getCustomQuestionGroupById(id);
    const changed = await this.db.updateCustomQuestionGroup(id, name, answerType);
    if (group) this.container.set(groupsForCategoryProvider(group.categoryId));
    return changed;
  }

  /** Its questions go with it. */
  async deleteGroup(id: number): Promise<boolean> {
    // Has to be read before the deletion, which takes away the row that names the category.
    const group = await this.db.getCustomQuestionGroupById(id);
    const deleted = await this.db.deleteCustomQuestionGroup(id);
    if (group) this.container.set(groupsForCategoryProvider(group.categoryId));
    return deleted;
  }

  async createQuestion(categoryId: number, groupId: number, question: string): Promise<number> {
    const id = await this.db.insertCustomQuestionV2(categoryId, groupId, question);
    // Only this group's questions are read again; `validGroupsForCategoryProvider` depends on
    // them, so a group can become playable through this one reset.
    this.container.set(questionsForGroupProvider(groupId));
    return id;
  }

  /** Fails when there is no such question. */
  async updateQuestion(id: number, question: string): Promise<boolean> {
    const groupId = await this.findGroupOf(id);
    const changed = await this.db.updateCustomQuestionV2(id, question);
    this.container.set(questionsForGroupProvider(groupId));
    return changed;
  }

  /** Fails when there is no such question. */
  async deleteQuestion(id: number): Promise<boolean> {
    const groupId = await this.findGroupOf(id);
    const deleted = await this.db.deleteCustomQuestion(id);
    this.container.set(questionsForGroupProvider(groupId));
    return deleted;
  }

  /**
   * Gives the key for resetting `questionsForGroupProvider`. It throws before the caller has
   * written anything, so an unknown id leaves the database unchanged.
   */
  private async findGroupOf(questionId: number): Promise<number> {
    const question = await this.db.getCustomQuestionById(questionId);
    if (!question) throw new Error(`No question ${questionId}`);
    return question.groupId;
  }
}

export const customQuestionServiceProvider = atom(
  (get) => new CustomQuestionService(get(dbProvider), get(containerProvider)),
);

export const customQuestionCategoriesProvider = shared('questions', async (get) =>
  (await hasOwnData()) ? get(customQuestionServiceProvider).getCustomQuestionCategories() : [],
);

export const groupsForCategoryProvider = atomFamily((categoryId: number) =>
  shared('questions', (get) => get(dbProvider).getGroupsForCategory(categoryId)),
);

export const questionsForGroupProvider = atomFamily((groupId: number) =>
  shared('questions', (get) => get(dbProvider).getQuestionsForGroup(groupId)),
);

/** The groups that can be played. */
export const validGroupsForCategoryProvider = atomFamily((categoryId: number) =>
  cached(async (get) => {
    const groups = await get(groupsForCategoryProvider(categoryId));
    // The results stand in the order of `groups`, which lets the filter below match them by index.
    // Having come through `get`, a change in any of these groups' questions runs the filter again.
    const questions = await Promise.all(groups.map((group) => get(questionsForGroupProvider(group.id))));
    return groups.filter((_, i) => areEnoughQuestions(questions[i].length));
  }),
);

/** How many questions the category's playable groups hold. */
export const validQuestionCountProvider = atomFamily((categoryId: number) =>
  cached(async (get) => {
    const groups = await get(validGroupsForCategoryProvider(categoryId));
    const questions = await Promise.all(groups.map((group) => get(questionsForGroupProvider(group.id))));
    // Joins the lists to count across groups: two playable groups with 6 and 4 questions give 10,
    // and a category without playable groups gives 0.
    return questions.flat().length;
  }),
);
