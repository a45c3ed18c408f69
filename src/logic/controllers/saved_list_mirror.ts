import { debugLog } from '../../platform/debug_log';
import type { Container } from '../container';
import type { GameConfig } from '../models/game_config';
import { toSavedList } from '../models/saved_list';
import { activePlayerListProvider } from '../services/active_player_list';
import { databaseServiceProvider, savedPlayerListsProvider } from '../services/database_service';

/** Writes the set-up into the saved list in use, one write after the other. */
export class SavedListMirror {
  /** What waits to be written, by the list's id: of several set-ups only the last matters. */
  private readonly waiting = new Map<number, GameConfig>();
  private lastWrite = Promise.resolve();

  constructor(
    private readonly container: Container,
    /** Takes over what another page has changed, also of the list in use, and answers the set-up. */
    private readonly catchUp: () => GameConfig,
  ) {}

  async save(): Promise<void> {
    if (this.active.state === undefined) await this.active.restore();
    const config = this.catchUp();
    const id = this.active.state;
    if (id === undefined) return;
    this.waiting.set(id, config);
    this.lastWrite = this.lastWrite.then(() => this.write(id));
  }

  /** Completes when nothing waits any more. */
  async settled(): Promise<void> {
    await this.lastWrite;
  }

  private get active() {
    return this.container.get(activePlayerListProvider);
  }

  private async write(id: number): Promise<void> {
    const config = this.waiting.get(id);
    if (!config) return; // an earlier write took it along
    this.waiting.delete(id);
    try {
      await this.container.get(databaseServiceProvider).updateSavedPlayerList(id, toSavedList(config));
      this.container.set(savedPlayerListsProvider);
      const latest = this.catchUp();
      if (latest === config || this.active.state !== id) return;
      this.waiting.set(id, latest); // this write may have replaced a newer one of another page
      await this.write(id);
    } catch (failure) {
      debugLog(() => `Failed to write the saved list in use: ${failure}`);
    }
  }
}
