import BetterSqlite from 'better-sqlite3';
import type { SqlDriver, SqlValue } from './createDatabase';

/** The package's own errors belong to the first test file of a process; to the next one they are no errors. */
async function told<Answer>(task: () => Answer): Promise<Answer> {
  try {
    return task();
  } catch (failure) {
    throw new Error((failure as Error).message);
  }
}

/**
 * A real SQLite in memory; the tests get it in place of the device's (jest.config.js). Like an iPhone it binds every
 * number as a real one: 7 becomes "7.0" in a text column, unless it comes through `insertRows`.
 */
export async function openDriver(): Promise<SqlDriver> {
  const database = new BetterSqlite(':memory:');
  return {
    run: (sql, values = []) =>
      told(() => {
        const { changes } = database.prepare(sql).run(...values);
        return { changes };
      }),
    all: <Row>(sql: string, values: readonly SqlValue[] = []) =>
      told(() => {
        const statement = database.prepare(sql);
        if (statement.reader) return statement.all(...values) as Row[];
        statement.run(...values);
        return [];
      }),
    exec: (sql) => told(() => void database.exec(sql)),
    close: () => told(() => void database.close()),
  };
}

/** Closing it has taken it away. */
export const removeFile = async (): Promise<void> => undefined;
