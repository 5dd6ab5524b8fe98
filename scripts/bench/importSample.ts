import type { Database } from '../../src/core/ports/database/createDatabase';
import { importPage, type TableName, tables } from '../../src/offline_store/testing';

/** What a synchronisation brings: many narrow rows and some wide ones. */
const counts = { goods_price: 160_000, company_goods: 40_000 } satisfies Partial<Record<TableName, number>>;

const optional = /^(note|reserved\d|storeCondition|dailyCapacity|onlineDate|productionPlace)$/;

function value(name: string, type: string, id: number): string | number | null {
  if (optional.test(name)) return null;
  if (name === 'id') return id;
  if (name === 'companyId') return 1;
  if (name === 'goodsId') return Math.ceil(id / 4);
  if (name.endsWith('Time')) return '2026-01-12 09:30:00';
  if (type.startsWith('integer')) return id % 40;
  if (type === 'real') return id / 100;
  return name === 'name' ? `溪澄天然饮用水 ${id}` : `${id}`;
}

export function sampleRows(table: keyof typeof counts, count: number) {
  const columns = tables[table].split(',').map((column) => column.trim().split(' '));
  return Array.from({ length: count }, (_, id) =>
    Object.fromEntries(columns.map(([name = '', type = '']) => [name, value(name, type, id + 1)])),
  );
}

/** Writes 200,000 rows as the synchronisation does, page by page, and answers the milliseconds. */
export async function importSample(database: Database): Promise<number> {
  let time = 0;
  for (const [table, count] of Object.entries(counts) as [keyof typeof counts, number][]) {
    const rows = sampleRows(table, count);
    const started = performance.now();
    for (let first = 0; first < count; first += 10_000) {
      const pageList = rows.slice(first, first + 10_000);
      await database.transaction((sql) => importPage(sql, { pageData: { [table]: { pageList } } }));
    }
    time += performance.now() - started;
  }
  return time;
}
