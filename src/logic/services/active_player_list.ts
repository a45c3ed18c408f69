import { atom } from 'jotai/vanilla';
import { logFailure } from '../../platform/debug_log';
import { SharedText } from '../../platform/other_pages';
import { type Container, containerProvider, StateHolder, stateOf } from '../container';
import { databaseServiceProvider } from './database_service';

const toId = (text = '') => (/^\d+$/.test(text) ? Number(text) : undefined);

/** Remembers, also after a restart, which saved list is in use; undefined for an unsaved game. */
export class ActivePlayerListNotifier extends StateHolder<number | undefined> {
  private readonly stored = new SharedText('active_player_list_id');
  private readonly lastId = toId(this.stored.read());
  private restoring: Promise<void> | undefined;
  /** Whether the list of the last run has been found or the user has chosen. */
  readonly known = atom(this.lastId === undefined);

  constructor(container: Container) {
    super(container, undefined);
    this.restore();
  }

  /**
   * Puts the list of the last run in use again; until that is done the state is undefined. Never fails: what could not
   * be read is tried again at the next call.
   */
  restore(): Promise<void> {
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
    this.choose(id);
    this.stored.store(String(id));
  }

  clearActiveList(): void {
    this.choose(undefined);
    this.stored.store('');
  }

  /** The next start is an unsaved game. */
  forget(): void {
    this.stored.store('');
  }

  /** Takes over what has been chosen in another page. */
  catchUp(): void {
    if (this.stored.isNew) this.choose(toId(this.stored.read()));
  }

  private choose(id: number | undefined): void {
    this.isKnown = true;
    this.state = id;
  }

  /** What has been chosen in the meantime wins. */
  private async loadPersistedState(): Promise<void> {
    if (this.lastId === undefined) return;
    try {
      const list = await this.container.get(databaseServiceProvider).getSavedPlayerListById(this.lastId);
      this.catchUp();
      if (this.isKnown) return;
      if (list) this.choose(this.lastId);
      else this.clearActiveList();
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
