// What runs next to SQLite: in the worker, and unchanged in the tests.
import type { Database, SqlValue } from '@sqlite.org/sqlite-wasm';
import { getTableConfig } from 'drizzle-orm/sqlite-core';
import { debugLog } from '../../platform/debug_log';
import { columnDefinition, createTable } from './create_table';
import { tables } from './schema';

export interface Statement {
  readonly sql: string;
  readonly params: SqlValue[];
}

/** Runs the statements in order, all of them or none; answers the rows of each. */
export type Execute = (statements: readonly Statement[]) => Promise<SqlValue[][][]>;

/** To be raised only for a change that is more than a new table or column: those are found by comparing. */
const schemaVersion = 8;

/** Brings a file of any version up to date; all of it and the new version are written together or not at all. */
export function prepare(db: Database): void {
  const version = db.selectValue('PRAGMA user_version') as number;
  const additions = version > schemaVersion ? [] : missingIn(db);
  if (version !== schemaVersion || additions.length > 0) {
    if (version > 0) debugLog(() => `migration: my_database.sqlite, ${version}, ${schemaVersion}`);
    db.transaction('IMMEDIATE', () => {
      for (const statement of additions) db.exec(statement);
      db.exec(`PRAGMA user_version = ${schemaVersion}`);
    });
  }
  db.exec('PRAGMA foreign_keys = ON');
}

/** The statements that add the tables and columns which the file lacks. */
function missingIn(db: Database): string[] {
  const present = db.selectValues("SELECT t.name || '.' || c.name FROM sqlite_schema t, pragma_table_info(t.name) c");
  return tables.flatMap((table) => {
    const { name, columns } = getTableConfig(table);
    const missing = columns.filter((column) => !present.includes(`${name}.${column.name}`));
    if (missing.length === columns.length) return createTable(table);
    return missing.map((column) => `ALTER TABLE "${name}" ADD COLUMN ${columnDefinition(column)}`);
  });
}

export function execute(db: Database, statements: readonly Statement[]): SqlValue[][][] {
  const run = () => statements.map(({ sql, params }) => db.selectArrays(sql, params));
  return statements.length > 1 ? db.transaction('IMMEDIATE', run) : run();
}
