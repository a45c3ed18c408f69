import type { SavedPlayerList } from '../logic/database/schema';
import { parsePlayerNames } from '../logic/services/database_service';

/** The names in a saved list; none when they can't be read, so that the list can still be shown and deleted. */
export function namesOf(list: SavedPlayerList): string[] {
  try {
    return parsePlayerNames(list.playerNames);
  } catch {
    return [];
  }
}
