import { atom } from 'jotai/vanilla';
import { hasOwnData, keepData } from '../../platform/own_data';
import { cached } from '../container';
import type { AppDatabase } from '../database/database';
import { dbProvider } from '../database/providers';
import type { SavedPlayerList } from '../database/schema';
import type { CustomWeights, RandomPreset } from '../models/game_config';
import { texts, weights } from '../models/game_config_json';

/** What a saved list holds; null where the set-up has no such value. */
export type SavedListValues = {
  readonly name: string;
  readonly playerNames: readonly string[];
  readonly fibsterCount: number;
  readonly randomPreset: RandomPreset;
  readonly customMinFibsters?: number | null;
  readonly customMaxFibsters?: number | null;
  readonly customWeights?: CustomWeights | null;
  readonly showFibsterCount: boolean;
  readonly preventFibsterGoingFirst: boolean;
};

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

  createSavedPlayerList(values: SavedListValues): Promise<number> {
    keepData();
    return this.db.insertSavedPlayerList({
      ...values,
      playerNames: JSON.stringify(values.playerNames),
      customWeights: values.customWeights && JSON.stringify(values.customWeights),
      lastUsedAt: new Date(),
    });
  }

  /** Writes only what is given; null clears a value. */
  updateSavedPlayerList(id: number, values: Partial<SavedListValues>): Promise<boolean> {
    return this.db.updateSavedPlayerList(id, {
      ...values,
      playerNames: values.playerNames && JSON.stringify(values.playerNames),
      customWeights: values.customWeights && JSON.stringify(values.customWeights),
    });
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
export const savedPlayerListsProvider = cached(async (get) =>
  (await hasOwnData()) ? get(databaseServiceProvider).getAllSavedPlayerLists() : [],
);

/** Fails when the text is not a list of names. */
export const parsePlayerNames = (json: string): string[] => texts(JSON.parse(json));

/** Fails when the text is not an object of whole numbers under whole numbers. */
export const parseCustomWeights = (json: string | null): CustomWeights | undefined =>
  json === null ? undefined : weights(JSON.parse(json));

/** Any other text counts as "off". */
export function parseRandomPreset(text: string): RandomPreset {
  return (['off', 'balanced', 'chaos', 'custom'] as const).find((preset) => preset === text) ?? 'off';
}
