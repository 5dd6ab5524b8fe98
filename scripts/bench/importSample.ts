import type { Database, SqlValue } from '../../src/core/ports/database/createDatabase';

const head = `tenantId text(255), revision integer, createdBy integer, createdTime text(255), updatedBy integer,
  updatedTime text(255), id integer not null primary key autoincrement, companyId integer`;

/** What a synchronisation brings: many narrow rows and some wide ones. */
const tables = [
  {
    name: 'goods_price',
    count: 160_000,
    columns: `${head}, goodsId integer, priceTypeId integer, priceTypeCode text(512), price real, unit text(512)`,
  },
  {
    name: 'company_goods',
    count: 40_000,
    columns: `${head}, platGoodsId integer, code text(512), type integer, unit text(512), name text(512),
      classiId integer, classiTitle text(512), categoryId integer, categoryName text(512), barcode text(512),
      norms text(512), pinyin text(512), pyjc text(512), img text(512), brandId integer, brandName text(512),
      producer text(512), producerId integer, volume real, weight real, valid integer, online integer,
      note text(900), batch integer, productionTimeEnable integer, packNorms text(255), reserved1 text(255),
      reserved2 integer, reserved3 real, reserved4 real, indx integer, days integer, storeCondition text(255),
      price real, dailyCapacity text(255), step integer, arrivePrice real, onlineDate text(255),
      productionPlace text(512), afterSale integer`,
  },
];

const optional = /^(note|reserved\d|storeCondition|dailyCapacity|onlineDate|productionPlace)$/;

function value(name: string, type: string, id: number): SqlValue {
  if (optional.test(name)) return null;
  if (name === 'id') return id;
  if (name.endsWith('Time')) return '2026-01-12 09:30:00';
  if (type === 'integer') return id % 40;
  if (type === 'real') return id / 100;
  return name === 'name' ? `溪澄天然饮用水 ${id}` : `${id}`;
}

/** Writes 200,000 rows as the synchronisation does, and answers the milliseconds. */
export async function importSample(database: Database): Promise<number> {
  let time = 0;
  for (const { name, count, columns } of tables) {
    await database.run(`drop table if exists ${name}`);
    await database.run(`create table ${name} (${columns})`);
    const fields = columns.split(',').map((column) => column.trim().split(/[ (]/));
    const rows = Array.from({ length: count }, (_, id) =>
      fields.map(([field = '', type = '']) => value(field, type, id)),
    );
    const names = fields.map(([field = '']) => field);
    const started = performance.now();
    await database.transaction((sql) => sql.insertRows(name, names, rows, 'insert or replace'));
    time += performance.now() - started;
  }
  return time;
}
