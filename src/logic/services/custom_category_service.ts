import { atom } from 'jotai/vanilla';
import { atomFamily } from 'jotai-family';
import { keepData } from '../../platform/persistent_storage';
import {
  availableCategoriesProvider,
  availableWordsForCategoryProvider,
  categoryNameProvider,
} from '../config/category_providers';
import { type Container, cached, containerProvider } from '../container';
import type { AppDatabase } from '../database/database';
import { dbProvider } from '../database/providers';
import type { CustomWord, WordEntry } from '../database/schema';
import { CustomWordCategory, customCategoryKey } from '../models/custom_category';

/** Reads and writes the word categories that the user makes. */
export class CustomCategoryService {
  constructor(
    private readonly db: AppDatabase,
    private readonly container: Container,
  ) {}

  async getCustomCategories(): Promise<CustomWordCategory[]> {
    const categories = await this.db.getAllCustomCategories();
    return Promise.all(
      categories.map(async ({ id, name }) => new CustomWordCategory(id, name, await this.db.getWordsForCategory(id))),
    );
  }

  async createCategory(name: string): Promise<number> {
    keepData();
    const id = await this.db.insertCustomCategory(name);
    this.invalidateLists();
    return id;
  }

  async updateCategory(id: number, name: string): Promise<boolean> {
    const changed = await this.db.updateCustomCategory(id, name);
    this.invalidateCategory(id);
    return changed;
  }

  /** Its words go with it. */
  async deleteCategory(id: number): Promise<boolean> {
    const deleted = await this.db.deleteCustomCategory(id);
    this.invalidateCategory(id);
    return deleted;
  }

  getWordsForCategory(id: number): Promise<CustomWord[]> {
    return this.db.getWordsForCategory(id);
  }

  /** Adds all of them or none. */
  async addWordsToCategory(id: number, words: readonly WordEntry[]): Promise<void> {
    if (words.length === 0) return;
    await this.db.insertCustomWords(id, words);
    this.invalidateWords(id);
  }

  /** Fails when there is no such word. */
  async updateWord(id: number, word: string, hint: string | null): Promise<boolean> {
    const { categoryId } = await this.findWord(id);
    const changed = await this.db.updateCustomWord(id, word, hint);
    this.invalidateWords(categoryId);
    return changed;
  }

  /** Fails when there is no such word. */
  async deleteWord(id: number): Promise<boolean> {
    const { categoryId } = await this.findWord(id);
    const deleted = await this.db.deleteCustomWord(id);
    this.invalidateWords(categoryId);
    return deleted;
  }

  private async findWord(id: number): Promise<CustomWord> {
    const word = (await this.db.getAllCustomWords()).find((row) => row.id === id);
    if (!word) throw new Error(`No word ${id}`);
    return word;
  }

  private invalidateLists(): void {
    this.container.set(customCategoriesProvider);
    this.container.set(availableCategoriesProvider);
  }

  private invalidateCategory(id: number): void {
    this.invalidateLists();
    this.container.set(availableWordsForCategoryProvider(customCategoryKey(id)));
    this.container.set(categoryNameProvider(customCategoryKey(id)));
  }

  private invalidateWords(id: number): void {
    this.invalidateLists();
    this.container.set(categoryWordsProvider(id));
    this.container.set(availableWordsForCategoryProvider(customCategoryKey(id)));
  }
}

export const customCategoryServiceProvider = atom(
  (get) => new CustomCategoryService(get(dbProvider), get(containerProvider)),
);

export const customCategoriesProvider = cached((get) => get(customCategoryServiceProvider).getCustomCategories());

/** The words of one category. */
export const categoryWordsProvider = atomFamily((id: number) =>
  cached((get) => get(customCategoryServiceProvider).getWordsForCategory(id)),
);
