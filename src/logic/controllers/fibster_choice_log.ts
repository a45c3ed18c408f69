// What the debug log tells of the choice of the fibsters.
import { sumOf } from '../helpers/random';

type Named = { readonly name: string };
type NumberOf<T> = (candidate: T) => number;

export function describeWeights<T extends Named>(
  order: readonly T[],
  timesOf: NumberOf<T>,
  weightOf: NumberOf<T>,
): string {
  const total = sumOf(order, weightOf);
  const lines = order.map((candidate) => {
    const weight = weightOf(candidate);
    const share = ((weight / total) * 100).toFixed(1);
    return `  ${candidate.name}: history=${timesOf(candidate)}, weight=${weight.toFixed(3)}, probability=${share}%`;
  });
  return ['=== Fibster Selection Debug ===', 'Fibster History & Weights:', ...lines, '='.repeat(30)].join('\n');
}

/** How the drawn value led to the candidate. */
export function describeDraw<T extends Named>(
  number: number,
  value: number,
  available: readonly T[],
  weightOf: NumberOf<T>,
  drawn: T,
): string {
  const walked = available.slice(0, available.indexOf(drawn) + 1);
  return [
    `  Selecting fibster ${number}:`,
    `    Total weight: ${sumOf(available, weightOf).toFixed(3)}`,
    `    Random value: ${value.toFixed(3)}`,
    ...walked.map(({ name }, i) => {
      const cumulative = sumOf(walked.slice(0, i + 1), weightOf);
      return `    Checking ${name}: cumulative=${cumulative.toFixed(3)}`;
    }),
    `    → Selected ${drawn.name}!`,
  ].join('\n');
}
