import type { Sql, SqlValue } from '@/core/ports/database';
import { anyOf } from '../conditions';
import { columnsOf, tableNamed } from '../schema/rows';
import type { TableName } from '../schema/tables';

type DeliveredRow = Readonly<Record<string, SqlValue>>;

interface DeletedRecord {
  sourceTableName: string;
  deleteId?: number | string | null;
  /** Column names and their values, both joined by commas; they go before `deleteId`. */
  compositeKeysFields?: string | null;
  compositeKeysValues?: string | null;
}

/** One page of one category. The service names the tables. */
export interface SyncPayload {
  noPageData?: Record<string, DeliveredRow[] | null> | null;
  pageData?: Record<string, { pageList?: DeliveredRow[] | null } | null> | null;
  deleteRecordList?: DeletedRecord[] | null;
  maxTotal?: number | null;
}

/** A slow phone prepares this many rows between two taps; the database has its own time for them. */
const rowsAtOnce = 500;

/** A column's name as the table has it, from the name in any letter case. */
function columnFinder(table: TableName): (field: string) => string {
  const columns = columnsOf(table);
  return (field) => {
    const column = columns.get(field.trim().toLowerCase());
    if (!column) throw new Error(`离线数据的表${table}中没有列：${field}`);
    return column;
  };
}

async function deleteByKeys(sql: Sql, table: TableName, fields: string, values: string[]): Promise<void> {
  const columns = fields.split(',').map(columnFinder(table));
  if (values.length < columns.length) throw new Error(`没有说明要删除${table}的哪一行`);
  const same = columns.map((column) => `${column} = ?`).join(' and ');
  await sql.run(`delete from ${table} where ${same}`, values.slice(0, columns.length));
}

/** A new price list deletes as many rows as it brings: one by one they would hold up the user for minutes. */
async function deleteRecords(sql: Sql, records: readonly DeletedRecord[]): Promise<void> {
  const byId = new Map<TableName, SqlValue[]>();
  for (const { sourceTableName, compositeKeysFields, compositeKeysValues, deleteId } of records) {
    const table = tableNamed(sourceTableName);
    if (compositeKeysFields) {
      await deleteByKeys(sql, table, compositeKeysFields, compositeKeysValues?.split(',') ?? []);
      continue;
    }
    if (deleteId === undefined || deleteId === null) throw new Error(`没有说明要删除${table}的哪一行`);
    const ids = byId.get(table) ?? [];
    ids.push(deleteId);
    byId.set(table, ids);
  }
  for (const [table, ids] of byId) {
    for (let first = 0; first < ids.length; first += rowsAtOnce) {
      const slice = anyOf('id', ids.slice(first, first + rowsAtOnce));
      await sql.run(`delete from ${table} where ${slice.sql}`, slice.values);
    }
  }
}

/** A task that the service sends again is to be counted and sent again. */
const forgetUploads = (sql: Sql, taskIds: readonly SqlValue[]) => {
  const sent = anyOf('businessId', taskIds);
  return sql.run(`delete from upload_log where type = 2 and ${sent.sql}`, sent.values);
};

async function writeRows(sql: Sql, name: string, rows: readonly DeliveredRow[]): Promise<void> {
  const table = tableNamed(name);
  const columnOf = columnFinder(table);
  for (let first = 0; first < rows.length; first += rowsAtOnce) {
    const slice = rows.slice(first, first + rowsAtOnce);
    const fields = [...new Set(slice.flatMap(Object.keys))];
    const columns = fields.map(columnOf);
    const values = slice.map((row) => fields.map((field) => row[field] ?? null));
    await sql.insertRows(table, columns, values, 'insert or replace');
    const id = columns.indexOf('id');
    const ids = () => values.map((row) => row[id] ?? null);
    if (table === 'inventory_task') await forgetUploads(sql, ids());
  }
}

/** Writes a page whole or not at all: give it a transaction. */
export async function importPage(
  sql: Sql,
  { noPageData, pageData, deleteRecordList }: SyncPayload,
): Promise<void> {
  if (Array.isArray(deleteRecordList)) await deleteRecords(sql, deleteRecordList);
  for (const [name, rows] of Object.entries(noPageData ?? {})) await writeRows(sql, name, rows ?? []);
  for (const [name, page] of Object.entries(pageData ?? {})) await writeRows(sql, name, page?.pageList ?? []);
}
