import type { SqlDriver } from '@/core/ports/database';
import { definitionsOf } from './rows';
import { makeTables } from './statements';
import { type TableName, tables } from './tables';

/** Makes the tables that are missing, and the columns that are missing in those of an earlier version of the client. */
export async function makeSchema({ all, exec }: Pick<SqlDriver, 'all' | 'exec'>): Promise<void> {
  const stored = await all<{ name: TableName; columns: string }>(
    `select t.name, group_concat(c.name) as columns from sqlite_master t join pragma_table_info(t.name) c
     where t.type = 'table' group by t.name`,
  );
  const added = stored.flatMap(({ name, columns }) => {
    if (!(name in tables)) return [];
    const known = columns.split(',');
    const missing = [...definitionsOf(name)].filter(([column]) => !known.includes(column));
    return missing.map(([, definition]) => `alter table ${name} add column ${definition}`);
  });
  const lacksTables = Object.keys(tables).some((table) => !stored.some(({ name }) => name === table));
  // What is added is empty, and the service would send only what has changed since the last time.
  const fetchWhole = added.length > 0 || lacksTables ? ['delete from synch_log'] : [];
  // Before the tables: an index may need a new column. In one transaction: sixty of them take a slow device many seconds.
  await exec(['begin', ...added, makeTables, ...fetchWhole, 'commit'].join(';'));
}
