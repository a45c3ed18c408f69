import type { Container } from '../container';
import type { GameConfig } from '../models/game_config';
import { activePlayerListProvider } from '../services/active_player_list';
import { databaseServiceProvider, savedPlayerListsProvider } from '../services/database_service';
import { toSavedList } from './saved_list';

/** Writes the set-up into the saved list in use, one write after the other. */
export class SavedListMirror {
  /** What waits to be written, by the list's id: of several set-ups only the last matters. */
  private readonly waiting = new Map<number, GameConfig>();
  private lastWrite: Promise<unknown> = Promise.resolve();

  constructor(private readonly container: Container) {}

  async save(config: GameConfig): Promise<void> {
    const active = this.container.get(activePlayerListProvider);
    if (active.state === undefined) await active.restored;
    const id = active.state;
    // the stored set-up and the stored id belong together, also when another tab uses another list
    if (id === undefined) return active.clearActiveList();
    active.setActiveList(id);
    this.waiting.set(id, config);
    const write = this.lastWrite.then(() => this.write(id));
    this.lastWrite = write.catch(() => {});
    await write;
  }

  /** Completes when nothing waits any more, whether or not it could be written. */
  async settled(): Promise<void> {
    await this.container.get(activePlayerListProvider).restored;
    await this.lastWrite;
  }

  private async write(id: number): Promise<void> {
    const config = this.waiting.get(id);
    if (!config) return; // an earlier write took it along
    this.waiting.delete(id);
    await this.container.get(databaseServiceProvider).updateSavedPlayerList(id, toSavedList(config));
    this.container.set(savedPlayerListsProvider);
  }
}
