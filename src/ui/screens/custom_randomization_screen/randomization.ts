export type Weights = Readonly<Record<number, number>>;

const counts = (players: number) => Array.from({ length: players + 1 }, (_, count) => count);

/** The same weight for every count of the range, none for the others. */
export function equalSplit(min: number, max: number, players: number): Weights {
  const share = Math.max(1, Math.floor(100 / (max - min + 1)));
  return Object.fromEntries(counts(players).map((count) => [count, count >= min && count <= max ? share : 0]));
}

/** From the first to the last count that can be drawn; nothing when none can. */
export function rangeOf(weights: Weights, players: number): { min: number; max: number } | undefined {
  const possible = counts(players).filter((count) => weights[count] > 0);
  return possible.length > 0 ? { min: possible[0], max: possible[possible.length - 1] } : undefined;
}

/** The part of all weights that each count has, from 0 to 1. */
export function shares(weights: Weights, players: number): number[] {
  const sum = Object.values(weights).reduce((total, weight) => total + weight, 0);
  return counts(players).map((count) => (sum < 1 ? 0 : (weights[count] ?? 0) / sum));
}

export const percent = (share: number) => `${(share * 100).toFixed(1)}%`;

/** Nobody a fibster, or everybody: both deserve a warning. */
export const isExtreme = (count: number, players: number) => count === 0 || count === players;
