import { atom } from 'jotai/vanilla';
import { logFailure } from '../../platform/debug_log';
import { getInteger, remove, store } from '../../platform/settings_store';
import { type Container, containerProvider, StateHolder, stateOf } from '../container';
import { databaseServiceProvider } from './database_service';

const key = 'active_player_list_id';

/** Remembers, also after a restart, which saved list is in use; undefined for an unsaved game. */
export class ActivePlayerListNotifier extends StateHolder<number | undefined> {
  private restoring: Promise<void> | undefined;
  /** Whether the list of the last run has been found or the user has chosen. */
  readonly known = atom(getInteger(key) === undefined);

  constructor(container: Container) {
    super(container, undefined);
    void this.restored;
  }

  /**
   * Settles once the list of the last run is in use again; until then the state is undefined. Never fails: what could
   * not be read is tried again when somebody asks the next time.
   */
  get restored(): Promise<void> {
    this.restoring ??= this.loadPersistedState();
    return this.restoring;
  }

  private get isKnown(): boolean {
    return this.container.get(this.known);
  }

  private set isKnown(known: boolean) {
    this.container.set(this.known, known);
  }

  setActiveList(id: number): void {
    this.isKnown = true;
    this.state = id;
    this.persistState();
  }

  clearActiveList(): void {
    this.isKnown = true;
    this.state = undefined;
    this.persistState();
  }

  /** Also called when the set-up is stored: another tab may have stored the id of its own list. */
  persistState(): void {
    if (!this.isKnown) return;
    if (this.state === undefined) remove(key);
    else store(key, this.state);
  }

  /** What the user has chosen in the meantime wins. */
  private async loadPersistedState(): Promise<void> {
    const id = getInteger(key);
    if (id === undefined) return;
    try {
      const list = await this.container.get(databaseServiceProvider).getSavedPlayerListById(id);
      if (this.isKnown) return;
      if (list) this.state = id;
      else remove(key);
      this.isKnown = true;
    } catch (failure) {
      logFailure('Failed to load persisted active player list', failure);
      this.restoring = undefined;
    }
  }
}

export const activePlayerListProvider = atom((get) => new ActivePlayerListNotifier(get(containerProvider)));

/** The id of the saved list in use. */
export const activeListIdProvider = stateOf(activePlayerListProvider);

/** Whether it is certain which list that is, if any: after a restart the list must be found first. */
export const isActiveListKnownProvider = atom((get) => get(get(activePlayerListProvider).known));
