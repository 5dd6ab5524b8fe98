import BetterSqlite from 'better-sqlite3';
import type { SqlDriver } from './createDatabase';

/** A real SQLite in memory, for the tests of rules that need one. */
export async function openMemoryDriver(): Promise<SqlDriver> {
  const database = new BetterSqlite(':memory:');
  return {
    async run(sql, values = []) {
      const { changes, lastInsertRowid } = database.prepare(sql).run(...values);
      return { changes, lastId: Number(lastInsertRowid) };
    },
    all: async <Row>(sql: string, values: readonly (string | number | null)[] = []) =>
      database.prepare(sql).all(...values) as Row[],
    close: async () => {
      database.close();
    },
  };
}
