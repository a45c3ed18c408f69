import type { WordEntry } from '../../../logic/database/schema';

/** The longest word and the longest hint, in UTF-16 code units. */
export const maxLength = 250;

export interface BulkWordParseResult {
  readonly words: readonly WordEntry[];
  readonly hintCount: number;
  readonly tooLongCount: number;
  /** How many were dropped because an earlier word is the same but for its letter case. */
  readonly duplicateCount: number;
}

/** Reads many words at once: one a line or separated by commas, each with " - " and a hint if it has one. */
export function parse(text: string): BulkWordParseResult {
  const entries = split(text).map(parseEntry);
  const fitting = entries.filter(({ word, hint }) => word.length <= maxLength && (hint ?? '').length <= maxLength);
  const words = withoutRepeats(fitting);
  return {
    words,
    hintCount: words.filter(({ hint }) => hint).length,
    tooLongCount: entries.length - fitting.length,
    duplicateCount: fitting.length - words.length,
  };
}

function split(text: string): string[] {
  const separator = text.includes('\n') ? '\n' : /[,،]/;
  return text
    .replaceAll('\u0085', ' ') // the one white space that `trim` leaves
    .split(separator)
    .map((entry) => entry.trim())
    .filter((entry) => entry);
}

function parseEntry(entry: string): WordEntry {
  const [word, ...hint] = entry.split(' - ');
  return { word: word.trim(), hint: hint.join(' - ').trim() || null };
}

function withoutRepeats(entries: readonly WordEntry[]): WordEntry[] {
  const first = new Map<string, WordEntry>();
  for (const entry of entries) {
    const key = entry.word.toLowerCase();
    if (!first.has(key)) first.set(key, entry);
  }
  return [...first.values()];
}
