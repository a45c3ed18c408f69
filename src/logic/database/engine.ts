// What runs next to SQLite: in the worker, and unchanged in the tests.
import type { Database, SqlValue } from '@sqlite.org/sqlite-wasm';
import { debugLog } from '../../platform/debug_log';
import { columnDefinition, createTable } from './create_table';
import { customWords, tables } from './schema';

export interface Statement {
  readonly sql: string;
  readonly params: SqlValue[];
}

/** Runs the statements in order, all of them or none; answers the rows of each. */
export type Execute = (statements: readonly Statement[]) => Promise<SqlValue[][][]>;

const schemaVersion = 8;

/** Brings a file of any version up to date; all of it and the new version are written together or not at all. */
export function prepare(db: Database): void {
  const version = db.selectValue('PRAGMA user_version') as number;
  if (version !== schemaVersion) {
    if (version > 0) debugLog(() => `migration: my_database.sqlite, ${version}, ${schemaVersion}`);
    db.transaction('IMMEDIATE', () => {
      if (version < schemaVersion) addWhatIsMissing(db);
      db.exec(`PRAGMA user_version = ${schemaVersion}`);
    });
  }
  db.exec('PRAGMA foreign_keys = ON');
}

/** Version 2 brought the word categories, 5 the questions, 7 the hints, 8 the saved lists; none changed what was there. */
function addWhatIsMissing(db: Database): void {
  for (const table of tables) db.exec(createTable(table));
  if (!db.selectValue("SELECT 1 FROM pragma_table_info('custom_words') WHERE name = 'hint'"))
    db.exec(`ALTER TABLE custom_words ADD COLUMN ${columnDefinition(customWords.hint)}`);
}

export function execute(db: Database, statements: readonly Statement[]): SqlValue[][][] {
  const run = () => statements.map(({ sql, params }) => db.selectArrays(sql, params));
  return statements.length > 1 ? db.transaction('IMMEDIATE', run) : run();
}
