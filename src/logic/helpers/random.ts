import { debugLog } from '../../platform/debug_log';

export const pick = <T>(items: readonly T[]): T => items[Math.floor(Math.random() * items.length)];

/** Draws an item that has not been used; when all have been, every used one is forgotten first, and the log told so. */
export function pickUnused<T>(
  items: readonly T[],
  keyOf: (item: T) => string,
  usedKeys: Set<string>,
  resetLog: string,
): T {
  const unused = items.filter((item) => !usedKeys.has(keyOf(item)));
  if (unused.length > 0) return pick(unused);
  debugLog(() => resetLog);
  usedKeys.clear();
  return pick(items);
}

export const sumOf = <T>(items: readonly T[], weightOf: (item: T) => number): number =>
  items.reduce((sum, item) => sum + weightOf(item), 0);

/** Draws an item; each is as likely as its share of all weights. */
export const pickWeighted = <T>(items: readonly T[], weightOf: (item: T) => number): T =>
  itemAt(Math.random() * sumOf(items, weightOf), items, weightOf);

/** The item in whose part a value falls, each being as long as its weight. */
export function itemAt<T>(value: number, items: readonly T[], weightOf: (item: T) => number): T {
  let rest = value;
  const found = items.findIndex((item) => {
    rest -= weightOf(item);
    return rest < 0;
  });
  return items[Math.max(found, 0)]; // rounding may leave a rest
}

/** A copy in which every order is equally likely. */
export function shuffled<T>(items: readonly T[]): T[] {
  const copy = [...items];
  for (let i = copy.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [copy[i], copy[j]] = [copy[j], copy[i]];
  }
  return copy;
}
