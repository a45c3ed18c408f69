import type { AppLocalizations } from '../../l10n/app_localizations';
import { wordForCategory } from './localization_word_lookup';

/** A word to be guessed, by the keys of its texts. */
export class CategoryWord {
  constructor(
    readonly key: string,
    readonly hintKey: string | undefined,
    /** The picture of a family word. */
    readonly svgPath?: string,
  ) {}

  getLocalizedWord(localizations: AppLocalizations): string {
    return wordForCategory(localizations, this.key);
  }

  getLocalizedHint(localizations: AppLocalizations): string | undefined {
    return this.hintKey && wordForCategory(localizations, this.hintKey);
  }
}

export class WordCategory {
  constructor(
    readonly key: string,
    readonly words: readonly CategoryWord[],
  ) {}

  /** How many words `getAvailableWords` gives. */
  get wordCount(): number {
    return this.words.length;
  }

  getAvailableWords(): readonly CategoryWord[] {
    return this.words;
  }
}
