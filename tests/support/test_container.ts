import sqlite3InitModule, { type Database } from '@sqlite.org/sqlite-wasm';
import { vi } from 'vitest';
import { type Container, createContainer } from '../../src/logic/container';
import { AppDatabase } from '../../src/logic/database/database';
import { execute, prepare } from '../../src/logic/database/engine';
import { dbProvider } from '../../src/logic/database/providers';

const sqlite3 = await sqlite3InitModule();

/** The app at its first start; given an earlier container, at its next start with the data of that one. */
export function createTestContainer(earlier?: Container): Container {
  if (!earlier) {
    vi.stubGlobal('localStorage', memoryStorage());
    if (!globalThis.navigator) vi.stubGlobal('navigator', {});
    if (!globalThis.addEventListener) vi.stubGlobal('addEventListener', vi.fn());
  }
  const container = createContainer();
  container.set(dbProvider, earlier?.get(dbProvider) ?? databaseOver(openMemory()));
  return container;
}

export const openMemory = () => new sqlite3.oo1.DB(':memory:');

export function databaseOver(file: Database): AppDatabase {
  prepare(file);
  return new AppDatabase(async (statements) => execute(file, statements));
}

/** What a browser offers as `localStorage`. */
function memoryStorage(): Partial<Storage> {
  const values = new Map([['has_own_data', 'true']]); // else the database would not be asked
  return {
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => values.set(key, value),
    removeItem: (key) => values.delete(key),
  };
}
