import { atom } from 'jotai/vanilla';
import { keepData } from '../../platform/persistent_storage';
import { availableQuestionCategoriesV2Provider } from '../config/question_categories_v2';
import { type Container, cached, containerProvider } from '../container';
import type { AppDatabase } from '../database/database';
import { dbProvider, groupsForCategoryProvider, questionsForGroupProvider } from '../database/providers';
import type {
  CustomQuestionCategoriesV2Data,
  CustomQuestionGroupsV2Data,
  CustomQuestionsV2Data,
} from '../database/schema';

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
    keepData();
    const id = await this.db.insertCustomQuestionCategory(name);
    this.invalidateLists();
    return id;
  }

  async updateCategory(id: number, name: string): Promise<boolean> {
    const changed = await this.db.updateCustomQuestionCategory(id, name);
    this.invalidateLists();
    return changed;
  }

  /** Its groups and questions go with it. */
  async deleteCategory(id: number): Promise<boolean> {
    const deleted = await this.db.deleteCustomQuestionCategory(id);
    this.invalidateLists();
    return deleted;
  }

  getGroupsForCategory(id: number): Promise<CustomQuestionGroupsV2Data[]> {
    return this.db.getGroupsForCategory(id);
  }

  async createGroup(categoryId: number, name: string): Promise<number> {
    const id = await this.db.insertCustomQuestionGroup(categoryId, name);
    this.invalidateGroups(categoryId);
    return id;
  }

  async updateGroup(id: number, name: string, answerType: string): Promise<boolean> {
    const categoryId = await this.findCategoryOf(id);
    const changed = await this.db.updateCustomQuestionGroup(id, name, answerType);
    this.invalidateGroups(categoryId);
    return changed;
  }

  /** Its questions go with it. */
  async deleteGroup(id: number): Promise<boolean> {
    const categoryId = await this.findCategoryOf(id);
    const deleted = await this.db.deleteCustomQuestionGroup(id);
    this.invalidateGroups(categoryId);
    return deleted;
  }

  async createQuestion(categoryId: number, groupId: number, question: string): Promise<number> {
    const id = await this.db.insertCustomQuestionV2(categoryId, groupId, question);
    this.invalidateQuestions(groupId);
    return id;
  }

  /** Fails when there is no such question. */
  async updateQuestion(id: number, question: string): Promise<boolean> {
    const { groupId } = await this.findQuestion(id);
    const changed = await this.db.updateCustomQuestionV2(id, question);
    this.invalidateQuestions(groupId);
    return changed;
  }

  /** Fails when there is no such question. */
  async deleteQuestion(id: number): Promise<boolean> {
    const { groupId } = await this.findQuestion(id);
    const deleted = await this.db.deleteCustomQuestion(id);
    this.invalidateQuestions(groupId);
    return deleted;
  }

  private async findCategoryOf(groupId: number): Promise<number | undefined> {
    for (const { id } of await this.db.getAllCustomQuestionCategories())
      if ((await this.db.getGroupsForCategory(id)).some((group) => group.id === groupId)) return id;
    return undefined;
  }

  private async findQuestion(id: number): Promise<CustomQuestionsV2Data> {
    const question = (await this.db.getAllCustomQuestions()).find((row) => row.id === id);
    if (!question) throw new Error(`No question ${id}`);
    return question;
  }

  private invalidateLists(): void {
    this.container.set(customQuestionCategoriesProvider);
    this.container.set(availableQuestionCategoriesV2Provider);
  }

  private invalidateGroups(categoryId: number | undefined): void {
    if (categoryId === undefined) return;
    this.container.set(groupsForCategoryProvider(categoryId));
    this.invalidateLists();
  }

  private invalidateQuestions(groupId: number): void {
    this.container.set(questionsForGroupProvider(groupId));
    this.invalidateLists();
  }
}

export const customQuestionServiceProvider = atom(
  (get) => new CustomQuestionService(get(dbProvider), get(containerProvider)),
);

export const customQuestionCategoriesProvider = cached((get) =>
  get(customQuestionServiceProvider).getCustomQuestionCategories(),
);
