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

/** How long a round waits for the user's own categories when it could do without them, in milliseconds. */
const patience = 3000;

/**
 * What a round can be drawn from. Who has selected some of their own categories waits for them; who has selected
 * others needs none. Who has selected nothing plays all, but the built-in ones alone when the others cannot be read
 * or are long in coming.
 */
export async function playable<T>(config: GameConfig, builtIn: T, readAll: () => Promise<T>): Promise<T> {
  const selected = currentCategoryKeys(config);
  if (selected.some(isCustomKey)) return readAll();
  if (selected.length > 0) return builtIn;
  const enough = new Promise<T>((resolve) => setTimeout(resolve, patience, builtIn));
  return Promise.race([readAll().catch(() => builtIn), enough]);
}
