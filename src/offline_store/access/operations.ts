import type { ApiResult } from '@/core/api';
import { DB_name } from '@/core/constants';
import type { Sql, SqlValue } from '@/core/ports/database';
import { refuse, refused, wordsOf } from '../answering';
import { storable } from '../schema/putRows';
import { makeTables, offlineSchema } from '../schema/statements';
import { store } from '../store';
import { getTableNameInSql } from './tableNames';

/**
 * One statement each, for what needs no more: whatever belongs together is written in one `store.transaction`. Names of
 * tables and columns come from this client's code, every value is bound.
 */
type Fields = Readonly<Record<string, unknown>>;

interface Written<Item> extends ApiResult<Item> {
  /** The id of the row that was written. */
  id?: number;
}

async function makeNamedTables(sql: Sql, statement: string): Promise<void> {
  for (const name of getTableNameInSql(statement)) {
    const make = offlineSchema.get(`createSql_${name}`);
    await sql.exec(make ?? refuse(`sql语句中包含的表：${name}不存在，无法执行！`));
  }
}

/** Runs a task over the tables that the statement names, all or nothing. */
async function answered<Answer extends object>(
  statement: string,
  task: (sql: Sql) => Promise<Answer>,
): Promise<{ code: 0 | 1; msg?: string } & Partial<Answer>> {
  try {
    const answer = await store.transaction(async (sql) => {
      await makeNamedTables(sql, statement);
      return task(sql);
    });
    return { code: 0, ...answer };
  } catch (failure) {
    return { code: 1, msg: wordsOf(failure) } as { code: 1; msg: string } & Partial<Answer>;
  }
}

const valuesOf = (fields: Fields) => Object.values(fields).map(storable);
const all = (fields: Fields, between: string) =>
  Object.keys(fields)
    .map((column) => `${column} = ?`)
    .join(between);
const isEmpty = (fields: Fields | undefined) => !fields || Object.keys(fields).length === 0;

export async function initDB(): Promise<void> {
  await store.exec(makeTables).catch((failure) => console.warn(`${DB_name}initDBError error =`, failure));
}

export const closeDB = (): Promise<void> => store.close();

export async function createTable(sql: string): Promise<ApiResult<void>> {
  return answered('', async (inside) => {
    await inside.exec(sql);
    return {};
  });
}

/** All rows or none; a row with the key of a stored one replaces it whole. */
export function insertBatchDataToTable<Item extends object>(
  table: string,
  rows: readonly Item[],
): Promise<Written<Item>> {
  return answered(`insert into ${table}`, async (sql) => {
    let first: { item?: Item; id?: number } = {};
    for (const row of rows) {
      await sql.insertRows(table, Object.keys(row), [valuesOf(row as Fields)], 'insert or replace');
      if (first.item) continue;
      const [written] = await sql.all<{ id: number }>('select last_insert_rowid() as id');
      first = { item: { ...row }, id: written?.id };
    }
    return first;
  });
}

export const insertDataToTable = <Item extends object>(table: string, row: Item): Promise<Written<Item>> =>
  insertBatchDataToTable(table, [row]);

const nothingToDo = '参数错误，无法执行sql';

export async function updateDataToTable<Item extends object>(
  table: string,
  values: Item,
  where: Fields,
): Promise<ApiResult<Item>> {
  if (!table || isEmpty(values as Fields) || isEmpty(where)) return refused(nothingToDo);
  const sql = `update ${table} set ${all(values as Fields, ',')} where ${all(where, ' and ')}`;
  return answered(sql, async (inside) => {
    await inside.run(sql, [...valuesOf(values as Fields), ...valuesOf(where)]);
    return { item: { ...values } };
  });
}

/** Each row changes the stored rows that have the same values in the key columns. */
export async function updateBatchDataToTable<Item extends object>(
  table: string,
  rows: readonly Item[],
  keys: readonly (keyof Item & string)[],
): Promise<ApiResult<Item>> {
  if (!table || !rows?.length || !keys?.length) return refused(nothingToDo);
  return answered(`update ${table}`, async (sql) => {
    for (const row of rows) {
      const key = Object.fromEntries(keys.map((column) => [column, row[column]]));
      await sql.run(`update ${table} set ${all(row as Fields, ',')} where ${all(key, ' and ')}`, [
        ...valuesOf(row as Fields),
        ...valuesOf(key),
      ]);
    }
    return { item: { ...(rows[0] as Item) } };
  });
}

export async function deleteDataFromTableObj(table: string, where: Fields): Promise<ApiResult<void>> {
  if (isEmpty(where)) return refused('调用查询语句第二个参数不能为空！');
  const { code, msg } = await runCustomSQL(
    `delete from ${table} where ${all(where, ' and ')}`,
    valuesOf(where),
  );
  return { code, msg };
}

export const deleteDataFromTable = (
  table: string,
  column: string,
  value: unknown,
): Promise<ApiResult<void>> => deleteDataFromTableObj(table, { [column]: value });

export const selectDataFromTable = <Item>(table: string): Promise<ApiResult<Item[]>> =>
  runCustomSQL(`select * from ${table}`);

/** `where` is an id as text, or what the rows must equal; without a field it gives all of them. */
export function selectDataFromTableByObj<Item>(
  table: string,
  where: string | Fields,
  order?: Readonly<Record<string, 'asc' | 'desc'>>,
): Promise<ApiResult<Item[]>> {
  const wanted = typeof where === 'string' ? { id: where } : where;
  const [sorted] = Object.entries(order ?? {});
  const condition = isEmpty(wanted) ? '' : ` where ${all(wanted, ' and ')}`;
  const sorting = sorted ? ` order by ${sorted.join(' ')}` : '';
  return runCustomSQL(`select * from ${table}${condition}${sorting}`, valuesOf(wanted));
}

export async function getMsgInfoFromTable<Item>(
  table: string,
  column: string,
  value: unknown,
): Promise<ApiResult<Item>> {
  const { item, ...result } = await selectDataFromTableByObj<Item>(table, { [column]: value });
  return item?.[0] ? { ...result, item: item[0] } : result;
}

export async function runCustomSQL<Item>(
  sql: string,
  values: readonly SqlValue[] = [],
): Promise<ApiResult<Item[]>> {
  return answered(sql, async (inside) => ({ item: await inside.all<Item>(sql, values) }));
}

export async function dropTable(table: string): Promise<ApiResult<void>> {
  const { code, msg } = await runCustomSQL(`drop table ${table}`);
  return { code, msg };
}
