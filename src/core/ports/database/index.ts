import { DB_name } from '../../constants';
import { createDatabase } from './createDatabase';
import { openDriver } from './openDriver';

export type { Database, Sql, SqlValue, Written } from './createDatabase';

/** The offline database of this device. */
export const database = createDatabase(() => openDriver(DB_name));

/** Deletes every row and keeps the tables. */
export function emptyDatabase(): Promise<void> {
  return database.transaction(async (sql) => {
    const tables = await sql.all<{ name: string }>(
      "select name from sqlite_master where type = 'table' and name not like 'sqlite_%'",
    );
    for (const { name } of tables) await sql.run(`delete from "${name}"`);
  });
}
