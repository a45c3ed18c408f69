import type { SavedPlayerList } from '../database/schema';
import { type CustomWeights, fitToPlayers, type GameConfig, type RandomPreset } from './game_config';
import { texts, weights } from './game_config_json';

/** What of a set-up belongs into a saved list: every field that the list has a column for. */
type Shared = keyof GameConfig & keyof SavedPlayerList;

/** What the set-up does not have is null, which clears it in the list. */
export const toSavedList = (config: GameConfig): Pick<SavedPlayerList, Shared> => ({
  playerNames: JSON.stringify(config.playerNames),
  fibsterCount: config.fibsterCount,
  randomPreset: config.randomPreset,
  customMinFibsters: config.customMinFibsters ?? null,
  customMaxFibsters: config.customMaxFibsters ?? null,
  customWeights: config.customWeights ? JSON.stringify(config.customWeights) : null,
  showFibsterCount: config.showFibsterCount,
  preventFibsterGoingFirst: config.preventFibsterGoingFirst,
});

const fromSavedList = (list: SavedPlayerList): Pick<GameConfig, Shared> => ({
  playerNames: parsePlayerNames(list.playerNames),
  fibsterCount: list.fibsterCount,
  randomPreset: parseRandomPreset(list.randomPreset),
  customMinFibsters: list.customMinFibsters ?? undefined,
  customMaxFibsters: list.customMaxFibsters ?? undefined,
  customWeights: parseCustomWeights(list.customWeights),
  showFibsterCount: list.showFibsterCount,
  preventFibsterGoingFirst: list.preventFibsterGoingFirst,
});

/** The set-up with what a saved list holds; fails when the list makes no sense. */
export function withSavedList(config: GameConfig, list: SavedPlayerList): GameConfig {
  const settings = fromSavedList(list);
  if (settings.playerNames.length === 0) throw new Error('A saved list needs players');
  return fitToPlayers({ ...config, ...settings });
}

/** The names in a saved list; none when they can't be read, so that the list can still be shown and deleted. */
export function namesOf(list: SavedPlayerList): string[] {
  try {
    return parsePlayerNames(list.playerNames);
  } catch {
    return [];
  }
}

/** Fails when the text is not a list of names. */
const parsePlayerNames = (json: string): string[] => texts(JSON.parse(json));

/** Fails when the text is not an object of whole numbers under whole numbers. */
const parseCustomWeights = (json: string | null): CustomWeights | undefined =>
  json === null ? undefined : weights(JSON.parse(json));

/** Any other text counts as "off". */
export function parseRandomPreset(text: string): RandomPreset {
  return (['off', 'balanced', 'chaos', 'custom'] as const).find((preset) => preset === text) ?? 'off';
}
