import type { Sql, SqlValue } from '@/core/ports/database';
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

/** A slow phone reads and writes this many rows without the user noticing; more at once would hold up his taps. */
const rowsAtOnce = 2000;

/** A column's name as the table has it, from the name in any letter case. */
function columnFinder(table: TableName): (field: string) => string {
  const columns = columnsOf(table);
  return (field) => {
    const column = columns.get(field.trim().toLowerCase());
    if (!column) throw new Error(`离线数据的表${table}中没有列：${field}`);
    return column;
  };
}

async function deleteRecord(sql: Sql, record: DeletedRecord): Promise<void> {
  const table = tableNamed(record.sourceTableName);
  const { compositeKeysFields: fields, compositeKeysValues, deleteId } = record;
  if (!fields) {
    if (deleteId === undefined || deleteId === null) throw new Error(`没有说明要删除${table}的哪一行`);
    await sql.run(`delete from ${table} where id = ?`, [deleteId]);
    return;
  }
  const columns = fields.split(',').map(columnFinder(table));
  const values = compositeKeysValues?.split(',') ?? [];
  if (values.length < columns.length) throw new Error(`没有说明要删除${table}的哪一行`);
  const same = columns.map((column) => `${column} = ?`).join(' and ');
  await sql.run(`delete from ${table} where ${same}`, values.slice(0, columns.length));
}

/** A task that the service sends again is to be counted and sent again. */
const forgetUploads = (sql: Sql, taskIds: readonly SqlValue[]) =>
  sql.run('delete from upload_log where type = 2 and businessId in (select value from json_each(?))', [
    JSON.stringify(taskIds),
  ]);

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
  if (Array.isArray(deleteRecordList)) for (const record of deleteRecordList) await deleteRecord(sql, record);
  for (const [name, rows] of Object.entries(noPageData ?? {})) await writeRows(sql, name, rows ?? []);
  for (const [name, page] of Object.entries(pageData ?? {})) await writeRows(sql, name, page?.pageList ?? []);
}
