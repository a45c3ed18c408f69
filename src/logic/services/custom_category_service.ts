/*
 * Stores the user's word categories and keeps the cached views of them in step with the database.
 * One provider holds the list of categories, the other the words of a single category, and the
 * list is put together from the latter. A write goes to the database first and then sets the
 * affected provider without a value, which has it read again. When the database call fails, the
 * error passes to the caller and nothing is reset.
 */
import { atom } from 'jotai/vanilla';
import { atomFamily } from 'jotai-family';
import { hasOwnData, keepData } from '../../platform/own_data';
import { type Container, containerProvider, read } from '../container';
import type { AppDatabase } from '../database/database';
import { dbProvider, shared } from '../database/providers';
import type { CustomWord, WordEntry } from '../database/schema';
import { CustomWordCategory } from '../models/custom_category';

/** Reads and writes the word categories that the user makes. */
export class CustomCategoryService {
  constructor(
    private readonly db: AppDatabase,
    private readonly container: Container,
  ) {}

  /** After a change of one word only its own category's words are read again. */
  async getCustomCategories(): Promise<CustomWordCategory[]> {
    const categories = await this.db.getAllCustomCategories();
    // `read` takes the words from their own providers without making the list depend on them,
    // which is why `invalidateWords` has to reset both.
    const words = await Promise.all(categories.map(({ id }) => read(this.container, categoryWordsProvider(id))));
    // `Promise.all` keeps the order, so `words[i]` belongs to the category at `i`.
    return categories.map(({ id, name }, i) => new CustomWordCategory(id, name, words[i]));
  }

  async createCategory(name: string): Promise<number> {
    // Must come before the reset below: without own data `customCategoriesProvider` gives an empty
    // list, and the new category would not show.
    keepData();
    const id = await this.db.insertCustomCategory(name);
    this.container.set(customCategoriesProvider);
    return id;
  }

  async updateCategory(id: number, name: string): Promise<boolean> {
    const changed = await this.db.updateCustomCategory(id, name);
    this.container.set(customCategoriesProvider);
    return changed;
  }

  /** Its words go with it. */
  async deleteCategory(id: number): Promise<boolean> {
    const deleted = await this.db.deleteCustomCategory(id);
    this.container.set(customCategoriesProvider);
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

  /** Fails when there is no such word. What is undefined stays as it is. */
  async updateWord(id: number, word?: string, hint?: string | null): Promise<boolean> {
    const categoryId = await this.findCategoryOf(id);
    const changed = await this.db.updateCustomWord(id, word, hint);
    this.invalidateWords(categoryId);
    return changed;
  }

  /** Fails when there is no such word. */
  async deleteWord(id: number): Promise<boolean> {
    // Looked up before the deletion, since afterwards the word can no longer tell its category.
    const categoryId = await this.findCategoryOf(id);
    const deleted = await this.db.deleteCustomWord(id);
    this.invalidateWords(categoryId);
    return deleted;
  }

  private async findCategoryOf(wordId: number): Promise<number> {
    const word = await this.db.getCustomWordById(wordId);
    if (!word) throw new Error(`No word ${wordId}`);
    return word.categoryId;
  }

  private invalidateWords(categoryId: number): void {
    // The words go first: the list is rebuilt from them and could otherwise pick up the old ones.
    this.container.set(categoryWordsProvider(categoryId));
    this.container.set(customCategoriesProvider);
  }
}

export const customCategoryServiceProvider = atom(
  (get) => new CustomCategoryService(get(dbProvider), get(containerProvider)),
);

export const customCategoriesProvider = shared('words', async (get) =>
  (await hasOwnData()) ? get(customCategoryServiceProvider).getCustomCategories() : [],
);

/** The words of one category. */
export const categoryWordsProvider = atomFamily((id: number) =>
  shared('words', (get) => get(customCategoryServiceProvider).getWordsForCategory(id)),
);
