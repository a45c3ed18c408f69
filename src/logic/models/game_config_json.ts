import { defaultConfig, type GameConfig } from './game_config';

/** Every field under its name; one that is not set is null. */
export const toJson = (config: GameConfig): object =>
  Object.fromEntries(Object.entries(config).map(([field, value]) => [field, value ?? null]));

/** Reads a whole set-up or fails; a field that is missing or null takes its default. */
export function fromJson(json: unknown): GameConfig {
  const stored = record(json);
  const fields = Object.entries(readers).map(([field, read]) => {
    const value = stored[field] ?? undefined;
    return [field, value === undefined ? defaultConfig[field as keyof GameConfig] : read(value)];
  });
  return Object.fromEntries(fields);
}

const readers: { [Field in keyof GameConfig]: (value: unknown) => GameConfig[Field] } = {
  fibsterCount: integer,
  useRandomFibsterCount: flag,
  showFibsterCount: flag,
  preventFibsterGoingFirst: flag,
  playerNames: texts,
  categoryKeys: texts,
  wordCategoryKeys: texts,
  questionCategoryKeys: texts,
  showCategoryHint: flag,
  showFibsterHint: flag,
  gameMode: oneOf('words', 'questions'),
  randomPreset: oneOf('off', 'balanced', 'chaos', 'custom'),
  customMinFibsters: integer,
  customMaxFibsters: integer,
  customWeights: weights,
  showFamilyImages: flag,
  showOtherFibsters: flag,
};

function unreadable(value: unknown): never {
  throw new TypeError(`Not a set-up: ${JSON.stringify(value)}`);
}

function integer(value: unknown): number {
  return typeof value === 'number' && Number.isFinite(value) ? Math.trunc(value) : unreadable(value);
}

function flag(value: unknown): boolean {
  return typeof value === 'boolean' ? value : unreadable(value);
}

export function texts(value: unknown): string[] {
  return Array.isArray(value) && value.every((text) => typeof text === 'string') ? value : unreadable(value);
}

function oneOf<T extends string>(...names: T[]) {
  return (value: unknown): T => names.find((name) => name === value) ?? unreadable(value);
}

function record(value: unknown): Record<string, unknown> {
  return value instanceof Object && !Array.isArray(value) ? (value as Record<string, unknown>) : unreadable(value);
}

export function weights(value: unknown): Record<number, number> {
  const entries = Object.entries(record(value)).map(([count, weight]) => [
    /^\d+$/.test(count) ? count : unreadable(count),
    integer(weight),
  ]);
  return Object.fromEntries(entries);
}
