import { isCustomKey } from '../models/custom_category';
import { currentCategoryKeys, type GameConfig } from '../models/game_config';
import type { GameState } from '../models/game_state';

/** A round as it was drawn: what it adds to the state, and what the log keeps of it. */
export type Round = {
  readonly state: Partial<GameState> & { readonly finalCategory: string };
  /** The categories it was drawn from. */
  readonly categoryKeys: readonly string[];
  /** The word, or the question of the players. */
  readonly secretKey: string;
};

/** While the user's own categories cannot be read, a selection without any of them is played all the same. */
export async function orBuiltIn<T>(all: Promise<T>, builtIn: T, config: GameConfig): Promise<T> {
  try {
    return await all;
  } catch (failure) {
    if (currentCategoryKeys(config).some(isCustomKey)) throw failure;
    return builtIn;
  }
}
