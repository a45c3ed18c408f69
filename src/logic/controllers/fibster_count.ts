import { debugLog } from '../../platform/debug_log';
import { pickWeighted } from '../helpers/random';
import { type GameConfig, getEffectiveRange, recommendedCount } from '../models/game_config';

/** Draws how many fibsters the next round has. */
export function calculateRandomFibsterCount(config: GameConfig): number {
  const playerCount = config.playerNames.length;
  const { min, max } = getEffectiveRange(config, playerCount);
  if (min >= max) return min;
  const weights = calculateWeightsForPreset(config);
  debugLog(() => describe(config, weights));
  return pickWeighted([...weights.keys()], (count) => weights.get(count) as number);
}

/** How likely each number of fibsters is, against the others. */
export function calculateWeightsForPreset(config: GameConfig): Map<number, number> {
  const playerCount = config.playerNames.length;
  const { min, max } = getEffectiveRange(config, playerCount);
  const counts = Array.from({ length: max - min + 1 }, (_, i) => min + i);
  const weights = counts.map((count) => weigh(count, playerCount, config));
  const areAllZero = weights.every((weight) => weight === 0);
  return new Map(counts.map((count, i) => [count, areAllZero ? 1 : weights[i]]));
}

function weigh(count: number, playerCount: number, { randomPreset, customWeights }: GameConfig): number {
  const isNobodyOrEverybody = count === 0 || count === playerCount;
  if (randomPreset === 'custom') return customWeights?.[count] ?? 0;
  if (randomPreset === 'chaos') {
    if (isNobodyOrEverybody) return 20;
    if (count === playerCount - 1) return 15;
    if (count === 1) return 12;
    return count === 2 || count === playerCount - 2 ? 8 : 5;
  }
  const distance = Math.abs(count - recommendedCount(playerCount));
  if (distance > 0 && isNobodyOrEverybody) return 10;
  return [30, 20, 12][distance] ?? 6;
}

function describe({ randomPreset, playerNames }: GameConfig, weights: Map<number, number>): string {
  const total = [...weights.values()].reduce((sum, weight) => sum + weight);
  const lines = [...weights].map(([count, weight]) => {
    const share = total > 0 ? (weight / total) * 100 : 0;
    return `  ${count} fibsters: weight=${weight.toFixed(1)}, probability=${share.toFixed(1)}%`;
  });
  return [
    '=== Random Fibster Count Debug ===',
    `Preset: ${randomPreset}`,
    `Player count: ${playerNames.length}`,
    'Weight distribution:',
    ...lines,
    '='.repeat(35),
  ].join('\n');
}
