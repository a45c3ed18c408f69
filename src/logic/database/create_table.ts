import { SQL } from 'drizzle-orm';
import { getTableConfig, type SQLiteColumn, SQLiteSyncDialect, type SQLiteTable } from 'drizzle-orm/sqlite-core';

export function createTable(table: SQLiteTable): string {
  const { name, columns } = getTableConfig(table);
  return `CREATE TABLE IF NOT EXISTS "${name}" (${columns.map(columnDefinition).join(', ')})`;
}

/** The definition of one column, also for ALTER TABLE ... ADD COLUMN. */
export function columnDefinition(column: SQLiteColumn): string {
  const parts = [`"${column.name}"`, column.getSQLType().toUpperCase(), column.notNull ? 'NOT NULL' : 'NULL'];
  if (column.default !== undefined) parts.push(`DEFAULT ${literal(column.default)}`);
  if (column.primary) parts.push('PRIMARY KEY AUTOINCREMENT');
  if (column.dataType === 'boolean') parts.push(`CHECK ("${column.name}" IN (0, 1))`);
  for (const key of getTableConfig(column.table).foreignKeys) {
    const { columns, foreignTable } = key.reference();
    if (columns[0] === column) parts.push(`REFERENCES ${getTableConfig(foreignTable).name} (id) ON DELETE CASCADE`);
  }
  return parts.join(' ');
}

function literal(value: unknown): string {
  if (value instanceof SQL) return new SQLiteSyncDialect().sqlToQuery(value).sql;
  return typeof value === 'string' ? `'${value}'` : String(Number(value));
}
