import { clamp } from '../helpers/clamp';

export type GameMode = 'words' | 'questions';

/** How the number of fibsters comes about: "off" is a fixed number, the others are draws. */
export type RandomPreset = 'off' | 'balanced' | 'chaos' | 'custom';

/** How likely each number of fibsters is, against the others. */
export type CustomWeights = Readonly<Record<number, number>>;

/** The whole set-up of a game. */
export type GameConfig = {
  /** With a random preset, the number drawn last. */
  readonly fibsterCount: number;
  /** From before the presets; true only in configurations stored then. */
  readonly useRandomFibsterCount: boolean;
  readonly showFibsterCount: boolean;
  readonly preventFibsterGoingFirst: boolean;
  /** In set-up order; a player without a name is called by the default name. */
  readonly playerNames: readonly string[];
  /** The word selection of earlier versions, read while `wordCategoryKeys` is empty. */
  readonly categoryKeys: readonly string[];
  readonly wordCategoryKeys: readonly string[];
  readonly questionCategoryKeys: readonly string[];
  readonly showCategoryHint: boolean;
  readonly showFibsterHint: boolean;
  readonly gameMode: GameMode;
  readonly randomPreset: RandomPreset;
  readonly customMinFibsters: number | undefined;
  readonly customMaxFibsters: number | undefined;
  readonly customWeights: CustomWeights | undefined;
  readonly showFamilyImages: boolean;
  readonly showOtherFibsters: boolean;
};

export const defaultConfig: GameConfig = {
  fibsterCount: 1,
  useRandomFibsterCount: false,
  showFibsterCount: false,
  preventFibsterGoingFirst: false,
  playerNames: ['', '', ''],
  categoryKeys: [],
  wordCategoryKeys: [],
  questionCategoryKeys: [],
  showCategoryHint: true,
  showFibsterHint: false,
  gameMode: 'words',
  randomPreset: 'off',
  customMinFibsters: undefined,
  customMaxFibsters: undefined,
  customWeights: undefined,
  showFamilyImages: true,
  showOtherFibsters: false,
};

/** The selected categories of the game mode in use. */
export function currentCategoryKeys(config: GameConfig): readonly string[] {
  if (config.gameMode === 'questions') return config.questionCategoryKeys;
  return config.wordCategoryKeys.length > 0 ? config.wordCategoryKeys : config.categoryKeys;
}

export function withAddedCategory(config: GameConfig, key: string): GameConfig {
  const keys = currentCategoryKeys(config);
  return keys.includes(key) ? config : withUpdatedCategoryKeys(config, [...keys, key]);
}

export function withRemovedCategory(config: GameConfig, key: string): GameConfig {
  const keys = currentCategoryKeys(config);
  if (!keys.includes(key)) return config;
  return withUpdatedCategoryKeys(
    config,
    keys.filter((selected) => selected !== key),
  );
}

export function withUpdatedCategoryKeys(config: GameConfig, keys: readonly string[]): GameConfig {
  return config.gameMode === 'questions'
    ? { ...config, questionCategoryKeys: keys }
    : { ...config, wordCategoryKeys: keys, categoryKeys: [] };
}

export type FibsterRange = { readonly min: number; readonly max: number };

/** The numbers of fibsters that the preset allows for so many players. */
export function getEffectiveRange(config: GameConfig, playerCount: number): FibsterRange {
  switch (config.randomPreset) {
    case 'off':
      return { min: config.fibsterCount, max: config.fibsterCount };
    case 'balanced':
      return config.showFibsterCount ? { min: 1, max: playerCount - 1 } : { min: 0, max: playerCount };
    case 'chaos':
      return { min: 0, max: playerCount };
    case 'custom': {
      const min = clamp(config.customMinFibsters ?? 0, 0, playerCount);
      return { min, max: clamp(config.customMaxFibsters ?? playerCount, min, playerCount) };
    }
  }
}

/** What plays best. */
export const recommendedCount = (playerCount: number): number => Math.round(playerCount / 3);

/** A fixed number of fibsters leaves at least one player who is none. */
export const fitFibsterCount = (fibsterCount: number, playerCount: number): number =>
  clamp(fibsterCount, 1, Math.max(1, playerCount - 1));

/** Brings the numbers of fibsters within what the players allow. */
export function fitToPlayers(config: GameConfig): GameConfig {
  const playerCount = config.playerNames.length;
  const { customMinFibsters: min, customMaxFibsters: max, customWeights: weights } = config;
  const customMinFibsters = min === undefined ? undefined : clamp(min, 0, playerCount);
  return {
    ...config,
    fibsterCount: fitFibsterCount(config.fibsterCount, playerCount),
    customMinFibsters,
    customMaxFibsters: max === undefined ? undefined : clamp(max, customMinFibsters ?? 0, playerCount),
    customWeights:
      weights && Object.fromEntries(Object.entries(weights).filter(([count]) => Number(count) <= playerCount)),
  };
}
