import { atom } from 'jotai/vanilla';
import { hasOwnData, keepData } from '../../platform/own_data';
import type { AppDatabase } from '../database/database';
import { dbProvider, shared } from '../database/providers';
import type { NewSavedPlayerList, SavedPlayerList } from '../database/schema';

/** A round as it starts; its players stand in round order. */
export type StartedGame = {
  readonly categoryKeys: readonly string[];
  readonly finalCategoryKey: string;
  readonly fibsterCount: number;
  readonly languageCode: string;
  readonly playerNames: readonly string[];
  readonly secretWordKey: string;
  readonly showCategoryHint: boolean;
};

/** The saved player lists and the log of rounds. */
export class DatabaseService {
  constructor(private readonly db: AppDatabase) {}

  createSavedPlayerList(list: NewSavedPlayerList): Promise<number> {
    keepData();
    return this.db.insertSavedPlayerList({ ...list, lastUsedAt: new Date() });
  }

  /** Writes only what is given; null clears a value. */
  updateSavedPlayerList(id: number, changes: Partial<NewSavedPlayerList>): Promise<boolean> {
    return this.db.updateSavedPlayerList(id, changes);
  }

  getAllSavedPlayerLists(): Promise<SavedPlayerList[]> {
    return this.db.getAllSavedPlayerLists();
  }

  getSavedPlayerListById(id: number): Promise<SavedPlayerList | undefined> {
    return this.db.getSavedPlayerListById(id);
  }

  savedPlayerListNameExists(name: string, excludeId?: number): Promise<boolean> {
    return this.db.savedPlayerListNameExists(name, excludeId);
  }

  updateSavedPlayerListLastUsed(id: number): Promise<boolean> {
    return this.db.updateSavedPlayerListLastUsed(id);
  }

  deleteSavedPlayerList(id: number): Promise<boolean> {
    return this.db.deleteSavedPlayerList(id);
  }

  /** Logs a round and answers its id. */
  startGame({ playerNames, categoryKeys, ...game }: StartedGame): Promise<number> {
    return this.db.insertGameSession({
      ...game,
      playerNames: JSON.stringify(playerNames),
      categoryKeys: JSON.stringify(categoryKeys),
      createdAt: new Date(),
    });
  }

  async finishGame(id: number): Promise<void> {
    await this.db.finishGameSession(id);
  }

  /** How many rounds have been finished. */
  getSessionCount(): Promise<number> {
    return this.db.countFinishedGameSessions();
  }
}

export const databaseServiceProvider = atom((get) => new DatabaseService(get(dbProvider)));

/** Every saved list, the one used last first. */
export const savedPlayerListsProvider = shared('lists', async (get) =>
  (await hasOwnData()) ? get(databaseServiceProvider).getAllSavedPlayerLists() : [],
);
