import { debugLog } from '../../platform/debug_log';
import { SharedText } from '../../platform/other_pages';
import type { GameConfig } from '../models/game_config';
import { fromJson, toJson } from '../models/game_config_json';

const key = 'game_config_v1';

/** Keeps the set-up for the next start of the app. */
export class GameConfigStorageService {
  private readonly stored = new SharedText(key);

  /** Whether the browser has let the stored set-up be read. */
  get isRead(): boolean {
    return this.stored.isRead;
  }

  /** Whether another page has changed it, or the browser not let it be read until now. */
  get isNew(): boolean {
    return this.stored.isNew;
  }

  /**
   * Answers nothing when there is none or it makes no sense. The first call stores a set-up of an earlier version in its
   * new form.
   */
  load(): GameConfig | undefined {
    const isFirst = !this.isRead;
    const text = this.stored.read();
    if (!text) return undefined;
    try {
      const config = migrated(JSON.parse(text));
      // Not later: two pages of different versions would answer each other for ever.
      if (isFirst && encoded(config) !== text) this.save(config);
      return config;
    } catch (failure) {
      debugLog(() => `Failed to load the set-up: ${failure}`);
      return undefined;
    }
  }

  /** Answers whether the browser took it. */
  save(config: GameConfig): boolean {
    return this.stored.store(encoded(config));
  }
}

const encoded = (config: GameConfig) => JSON.stringify(toJson(config));

/** Reads a set-up as earlier versions may have left it. */
function migrated(json: { randomPreset?: unknown }): GameConfig {
  const isStandard = json?.randomPreset === 'standard';
  const config = fromJson(isStandard ? { ...json, randomPreset: 'balanced' } : json);
  if (isStandard) debugLog(() => 'Migrated randomPreset=standard to randomPreset=balanced');
  return withoutOldSwitch(withoutOldSelection(config));
}

/** Where questions are selected, the old selection stays until the first change: `currentCategoryKeys` reads it. */
function withoutOldSelection(config: GameConfig): GameConfig {
  const { categoryKeys, wordCategoryKeys, questionCategoryKeys } = config;
  if (wordCategoryKeys.length > 0 || questionCategoryKeys.length > 0) return config;
  return { ...config, wordCategoryKeys: categoryKeys, categoryKeys: [] };
}

/** The draw had a switch before it had presets. */
function withoutOldSwitch(config: GameConfig): GameConfig {
  if (!config.useRandomFibsterCount) return config;
  if (config.randomPreset !== 'off') return { ...config, useRandomFibsterCount: false };
  debugLog(() => 'Migrated useRandomFibsterCount=true to randomPreset=balanced');
  return { ...config, useRandomFibsterCount: false, randomPreset: 'balanced' };
}
