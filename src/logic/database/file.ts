import sqlite3InitModule, { type Database, type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { databaseFolder, openFolder } from '../../platform/file_storage';
import { prepare } from './engine';

const path = '/my_database.sqlite';
/** The database, its journal and one to spare: each takes its time to open. */
const fileCount = 3;
const poolOptions = {
  directory: databaseFolder,
  initialCapacity: fileCount,
  /** Without it one passing failure deletes the user's data. */
  preserveOnInitFailure: true,
  /** Without it a passing failure lasts until the page is loaded again. */
  forceReinitIfPreviouslyFailed: true,
};

export interface OpenFile {
  readonly db: Database;
  /** Lets other tabs have the file; there is none to close for a database in memory. */
  readonly close?: () => void;
}

let sqlite3: Sqlite3Static | undefined;

/** Waits until no other tab has the file open. A file that cannot be opened is left as it is. */
export async function openFile(): Promise<OpenFile> {
  sqlite3 ??= await sqlite3InitModule();
  if (!(await openFolder())) return openMemory(sqlite3);

  const unlock = await lock();
  let pool: SAHPoolUtil | undefined;
  let db: Database | undefined;
  const close = () => {
    try {
      db?.close();
      pool?.pauseVfs();
    } finally {
      unlock();
    }
  };
  try {
    pool = await sqlite3.installOpfsSAHPoolVfs(poolOptions);
    await pool.unpauseVfs();
    // Fewer are there when the browser was ended while it made them.
    await pool.reserveMinimumCapacity(fileCount);
    db = new pool.OpfsSAHPoolDb(path);
    prepare(db);
    return { db, close };
  } catch (failure) {
    close();
    throw failure;
  }
}

/** The data lives as long as the page. */
function openMemory({ oo1 }: Sqlite3Static): OpenFile {
  const db = new oo1.DB(':memory:');
  prepare(db);
  return { db };
}

function lock(): Promise<() => void> {
  return new Promise((resolve, reject) => {
    navigator.locks.request(path, () => new Promise<void>(resolve)).catch(reject);
  });
}
