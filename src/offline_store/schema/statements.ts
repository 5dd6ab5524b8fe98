import { type TableName, tables } from './tables';

/**
 * Only these make a question faster with 200,000 prices: elsewhere SQLite is as fast without, and each one slows the
 * import.
 */
const indexes: Partial<Record<TableName, string>> = {
  company_goods_units: 'companyGoodsId',
  goods_price: 'goodsId',
  worker_previous_price: 'customerId, goodsId',
};

/**
 * The service's rows and the device's own meet in these tables. The device counts from here on, or a synchronised row
 * would one day replace an order that waits for its upload.
 */
export const firstOwnId = 1e12;
const sharedTables: readonly TableName[] = [
  'business',
  'business_item',
  'business_account',
  'inventory_item',
  'visiting',
  'visit_img',
];

const names = Object.keys(tables) as TableName[];

/** What makes, empties and drops a table, by prefix and name: `createSql_warehouse`, `deleteSql_`, `dropTable_`. */
export const offlineSchema: ReadonlyMap<string, string> = new Map(
  names.flatMap((name) => [
    [`createSql_${name}`, `create table if not exists ${name} (${tables[name]})`],
    [`deleteSql_${name}`, `delete from ${name}`],
    [`dropTable_${name}`, `drop table if exists ${name}`],
  ]),
);

const forAll = (prefix: string) =>
  [...offlineSchema].flatMap(([key, sql]) => (key.startsWith(prefix) ? [sql] : []));

const makeIndex = ([table, columns]: [string, string]) =>
  `create index if not exists of_${table} on ${table} (${columns})`;

/** By the clock: the draft of an order from before the tables were made anew must not find another one under its id. */
const startCount = (
  table: TableName,
) => `insert into sqlite_sequence (name, seq) select '${table}', ${firstOwnId} + unixepoch()
  where not exists (select 1 from sqlite_sequence where name = '${table}')`;

export const makeTables = [
  ...forAll('createSql_'),
  ...Object.entries(indexes).map(makeIndex),
  ...sharedTables.map(startCount),
].join(';');

export const emptyTables = forAll('deleteSql_').join(';');
export const rebuildTables = [...forAll('dropTable_'), makeTables].join(';');
