import type { Sql, SqlValue } from '@/core/ports/database';
import { columnsOf } from './rows';
import type { TableName } from './tables';

/** What a column can hold of a value. */
export const storable = (value: unknown): SqlValue =>
  typeof value === 'string' || typeof value === 'number'
    ? value
    : typeof value === 'boolean'
      ? Number(value)
      : null;

/**
 * Writes rows; one with the id of a stored row replaces it whole. What a row carries beside the table's columns belongs
 * to the screen that made it and is left out.
 */
export async function putRows(sql: Sql, table: TableName, rows: readonly object[]): Promise<void> {
  const columns = [...columnsOf(table).values()].filter((column) => rows.some((row) => column in row));
  const values = rows.map((row) => {
    const fields = new Map(Object.entries(row));
    return columns.map((column) => storable(fields.get(column)));
  });
  await sql.insertRows(table, columns, values, 'insert or replace');
}

/** Fails like the database does, but for all rows at once and before anything is written. */
export function refuseForeignFields(
  table: TableName,
  rows: readonly object[],
  known: readonly string[] = [],
): void {
  const columns = columnsOf(table);
  const fields = rows.flatMap((row) => Object.entries(row)).filter(([, value]) => value !== undefined);
  const foreign = fields.find(([field]) => !columns.has(field.toLowerCase()) && !known.includes(field));
  if (foreign) throw new Error(`table ${table} has no column named ${foreign[0]}`);
}
