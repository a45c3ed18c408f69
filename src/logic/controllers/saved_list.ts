import type { SavedPlayerList } from '../database/schema';
import { fitToPlayers, type GameConfig } from '../models/game_config';
import {
  parseCustomWeights,
  parsePlayerNames,
  parseRandomPreset,
  type SavedListValues,
} from '../services/database_service';

/** What of a set-up belongs into a saved list; null clears what the set-up does not have. */
export const toSavedList = (config: GameConfig): Omit<SavedListValues, 'name'> => ({
  playerNames: config.playerNames,
  fibsterCount: config.fibsterCount,
  randomPreset: config.randomPreset,
  customMinFibsters: config.customMinFibsters ?? null,
  customMaxFibsters: config.customMaxFibsters ?? null,
  customWeights: config.customWeights ?? null,
  showFibsterCount: config.showFibsterCount,
  preventFibsterGoingFirst: config.preventFibsterGoingFirst,
});

/** The set-up with what a saved list holds; fails when the list makes no sense. */
export function withSavedList(config: GameConfig, list: SavedPlayerList): GameConfig {
  const playerNames = parsePlayerNames(list.playerNames);
  if (playerNames.length === 0) throw new Error('A saved list needs players');
  return fitToPlayers({
    ...config,
    playerNames,
    fibsterCount: list.fibsterCount,
    randomPreset: parseRandomPreset(list.randomPreset),
    customMinFibsters: list.customMinFibsters ?? undefined,
    customMaxFibsters: list.customMaxFibsters ?? undefined,
    customWeights: parseCustomWeights(list.customWeights),
    showFibsterCount: list.showFibsterCount,
    preventFibsterGoingFirst: list.preventFibsterGoingFirst,
  });
}
