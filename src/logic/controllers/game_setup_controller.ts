import type { AppLocalizations } from '../../l10n/app_localizations';
import { followOtherPages } from '../../platform/other_pages';
import { type Container, StateHolder } from '../container';
import { changesElsewhere } from '../database/providers';
import type { SavedPlayerList } from '../database/schema';
import {
  type CustomWeights,
  currentCategoryKeys,
  defaultConfig,
  fitFibsterCount,
  fitToPlayers,
  type GameConfig,
  type GameMode,
  type RandomPreset,
  withAddedCategory,
  withRemovedCategory,
  withUpdatedCategoryKeys,
} from '../models/game_config';
import { type GameState, idleState } from '../models/game_state';
import { toSavedList, withSavedList } from '../models/saved_list';
import { activeListIdProvider, activePlayerListProvider } from '../services/active_player_list';
import { databaseServiceProvider, savedPlayerListsProvider } from '../services/database_service';
import { GameConfigStorageService } from '../services/game_config_storage_service';
import type { FibsterHistory } from './fibster_choice';
import { localizedPlayerName } from './player_names';
import { SavedListMirror } from './saved_list_mirror';
import { selectableKeys } from './selectable_categories';

/** The half of the game's controller that edits the set-up. Every change is kept at once. */
export abstract class GameSetupController extends StateHolder<GameState> {
  protected readonly fibsterHistory: FibsterHistory = new Map();
  private readonly storage: GameConfigStorageService;
  private readonly mirror: SavedListMirror;
  private readonly selectableKeys = selectableKeys(this.atom);

  constructor(container: Container) {
    const storage = new GameConfigStorageService();
    const stored = storage.load();
    super(container, idleState(stored ?? defaultConfig));
    this.storage = storage;
    this.mirror = new SavedListMirror(container, () => this.catchUp());
    // A provider that is being read cannot change others.
    queueMicrotask(() => {
      // The app may have been closed before the last change was in the saved list.
      if (stored) this.mirror.save();
      // The defaults must not overwrite a saved list.
      else if (storage.isRead) this.switchToUnsavedGame();
      followOtherPages((key) => {
        container.set(changesElsewhere(key), (count) => count + 1);
        this.follow();
      });
      container.sub(this.selectableKeys, () => this.follow());
      this.follow();
    });
  }

  /** Shows what another page has changed, and drops what cannot be selected any more. */
  private follow(): void {
    this.catchUp();
    this.dropMissingCategories();
  }

  setFibsterCount = (fibsterCount: number) => this.change({ fibsterCount });
  setShowFibsterCount = (showFibsterCount: boolean) => this.change({ showFibsterCount });
  setPreventFibsterGoingFirst = (preventFibsterGoingFirst: boolean) => this.change({ preventFibsterGoingFirst });
  setShowCategoryHint = (showCategoryHint: boolean) => this.change({ showCategoryHint });
  setShowFibsterHint = (showFibsterHint: boolean) => this.change({ showFibsterHint });
  setShowOtherFibsters = (showOtherFibsters: boolean) => this.change({ showOtherFibsters });
  setShowFamilyImages = (showFamilyImages: boolean) => this.change({ showFamilyImages });
  setGameMode = (gameMode: GameMode) => this.change({ gameMode });
  setCustomRange = (customMinFibsters: number, customMaxFibsters: number) =>
    this.change({ customMinFibsters, customMaxFibsters, customWeights: undefined });
  setCustomMinFibsters = (customMinFibsters: number) => this.change({ customMinFibsters });
  setCustomMaxFibsters = (customMaxFibsters: number) => this.change({ customMaxFibsters });
  setCustomWeights = (customWeights: CustomWeights | undefined) => this.change({ customWeights });
  addCategory = (key: string) => this.change(withAddedCategory(this.catchUp(), key));
  removeCategory = (key: string) => this.change(withRemovedCategory(this.catchUp(), key));

  setRandomPreset(randomPreset: RandomPreset): void {
    const { showFibsterCount, fibsterCount, playerNames } = this.catchUp();
    this.change({
      randomPreset,
      showFibsterCount: showFibsterCount && randomPreset !== 'chaos',
      // the number drawn last may be none or everybody
      fibsterCount: randomPreset === 'off' ? fitFibsterCount(fibsterCount, playerNames.length) : fibsterCount,
    });
  }

  addPlayerName(): void {
    this.change({ playerNames: [...this.catchUp().playerNames, ''] });
    this.fibsterHistory.clear();
  }

  removePlayer(index: number): void {
    const config = this.catchUp();
    const { playerNames } = config;
    if (!(index in playerNames) || playerNames.length === 1) throw new RangeError(`Cannot remove player ${index}`);
    this.change(fitToPlayers({ ...config, playerNames: playerNames.toSpliced(index, 1) }));
    this.fibsterHistory.clear();
  }

  removeLastPlayer(): void {
    this.removePlayer(this.catchUp().playerNames.length - 1);
  }

  updatePlayerName(index: number, name: string): void {
    this.change({ playerNames: this.catchUp().playerNames.with(index, name) });
  }

  getLocalizedPlayerName(index: number, localizations: AppLocalizations): string {
    return localizedPlayerName(this.state.config.playerNames[index], index, localizations);
  }

  /** The saved list that follows every change of the players and the fibster settings. */
  get activeListId(): number | undefined {
    return this.container.get(activeListIdProvider);
  }

  savedPlayerListNameExists(name: string, excludeId?: number): Promise<boolean> {
    return this.database.savedPlayerListNameExists(name, excludeId);
  }

  async createSavedPlayerList(name: string): Promise<number> {
    await this.settleActiveList();
    const players = toSavedList(this.catchUp());
    const before = this.activeListId;
    const id = await this.database.createSavedPlayerList({ name, ...players });
    this.follow();
    // Another page may have loaded another list meanwhile, whose players are not for this one.
    if (this.activeListId === before) {
      this.container.get(activePlayerListProvider).setActiveList(id);
      this.save();
    }
    this.container.set(savedPlayerListsProvider);
    return id;
  }

  /** Plays with a saved list. Answers its number of fibsters when that had to be changed for its players. */
  async loadSavedPlayerList({ id }: SavedPlayerList): Promise<number | undefined> {
    await this.settleActiveList();
    const list = await this.database.getSavedPlayerListById(id);
    if (!list) throw new Error('This list is gone');
    const config = withSavedList(this.catchUp(), list);
    this.container.get(activePlayerListProvider).setActiveList(id);
    this.change(config);
    this.fibsterHistory.clear();
    await this.database.updateSavedPlayerListLastUsed(id);
    await this.mirror.settled();
    this.container.set(savedPlayerListsProvider);
    const isAdjusted = config.randomPreset === 'off' && config.fibsterCount !== list.fibsterCount;
    return isAdjusted ? config.fibsterCount : undefined;
  }

  switchToUnsavedGame(): void {
    this.container.get(activePlayerListProvider).clearActiveList();
  }

  async renameSavedPlayerList(id: number, name: string): Promise<boolean> {
    const isRenamed = await this.database.updateSavedPlayerList(id, { name });
    this.container.set(savedPlayerListsProvider);
    return isRenamed;
  }

  async deleteSavedPlayerList(id: number): Promise<boolean> {
    const isDeleted = await this.database.deleteSavedPlayerList(id);
    if (this.activeListId === id) this.switchToUnsavedGame();
    this.container.set(savedPlayerListsProvider);
    return isDeleted;
  }

  protected get database() {
    return this.container.get(databaseServiceProvider);
  }

  /**
   * Takes over what another page has stored, or what the browser did not let be read at first, and answers the set-up
   * as it is then. Comes before every change, so that none is lost.
   */
  protected catchUp(): GameConfig {
    const stored = this.storage.isNew ? this.storage.load() : undefined;
    if (stored) this.state = { ...this.state, config: stored };
    this.container.get(activePlayerListProvider).catchUp();
    return this.state.config;
  }

  protected save(): void {
    // Else the next start would write the set-up that is still stored, an older one, into the saved list.
    if (!this.storage.save(this.state.config)) this.container.get(activePlayerListProvider).forget();
    this.mirror.save();
  }

  private change(changes: Partial<GameConfig>): void {
    const config = this.catchUp();
    this.state = { ...this.state, config: { ...config, ...changes } };
    this.save();
  }

  /** Before another list takes its place: it may not have been found until now, and so lack what was changed. */
  private async settleActiveList(): Promise<void> {
    await this.mirror.save();
    await this.mirror.settled();
  }

  /** Drops selected categories that are gone or cannot be played any more. */
  private async dropMissingCategories(): Promise<void> {
    const loading = this.container.get(this.selectableKeys);
    const before = currentCategoryKeys(this.state.config);
    const keys = await loading.catch(() => undefined);
    const config = this.catchUp();
    if (!keys) return;
    if (this.container.get(this.selectableKeys) !== loading) return; // another list is on its way
    const selection = currentCategoryKeys(config);
    // What has been selected since the list was asked for may be newer than the list.
    const kept = selection.filter((key) => keys.includes(key) || !before.includes(key));
    if (kept.length < selection.length) this.change(withUpdatedCategoryKeys(config, kept));
  }
}
