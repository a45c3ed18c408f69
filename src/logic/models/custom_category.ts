import type { CustomWord } from '../database/schema';
import { CategoryWord, WordCategory } from './word_category';

/** The key of a category that the user made, of words or of questions. */
export const customCategoryKey = (id: number) => `custom_${id}`;

/** The id in such a key. */
export const customIdOf = (key: string) => key.replace('custom_', '');

export const isCustomKey = (key: string) => key.startsWith('custom_');

/** A word category that the user made. */
export class CustomWordCategory extends WordCategory {
  constructor(
    readonly id: number,
    readonly name: string,
    readonly customWords: readonly CustomWord[],
  ) {
    super(customCategoryKey(id), []);
  }

  override get wordCount(): number {
    return this.customWords.length;
  }

  override getAvailableWords(): CustomCategoryWord[] {
    return this.customWords.map((row) => new CustomCategoryWord(row));
  }
}

/** A word that the user wrote: the same in every language. */
export class CustomCategoryWord extends CategoryWord {
  readonly word: string;
  readonly hint: string | undefined;

  constructor({ id, categoryId, word, hint }: CustomWord) {
    const key = `${customCategoryKey(categoryId)}_${id}`;
    super(key, hint === null ? undefined : `custom_hint_${key}`);
    this.word = word;
    this.hint = hint ?? undefined;
  }

  override getLocalizedWord(): string {
    return this.word;
  }

  override getLocalizedHint(): string | undefined {
    return this.hint;
  }
}
