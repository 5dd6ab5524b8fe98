import BetterSqlite from 'better-sqlite3';
import type { SqlDriver, SqlValue } from './createDatabase';

/** Whole numbers as the devices bind them: this package would write 7 into a text column as "7.0". */
const bound = (values: readonly SqlValue[] = []) =>
  values.map((value) => (Number.isInteger(value) ? BigInt(Number(value)) : value));

/** The package's own errors belong to the first test file of a process; to the next one they are no errors. */
async function told<Answer>(work: () => Answer): Promise<Answer> {
  try {
    return work();
  } catch (failure) {
    throw new Error((failure as Error).message);
  }
}

/** A real SQLite in memory; the tests get it in place of the device's (jest.config.js). */
export async function openDriver(): Promise<SqlDriver> {
  const database = new BetterSqlite(':memory:');
  return {
    run: (sql, values) =>
      told(() => {
        const { changes, lastInsertRowid } = database.prepare(sql).run(...bound(values));
        return { changes, lastId: Number(lastInsertRowid) };
      }),
    all: <Row>(sql: string, values?: readonly SqlValue[]) =>
      told(() => {
        const statement = database.prepare(sql);
        if (statement.reader) return statement.all(...bound(values)) as Row[];
        statement.run(...bound(values));
        return [];
      }),
    exec: (sql) => told(() => void database.exec(sql)),
    close: () => told(() => void database.close()),
  };
}

/** Closing it has taken it away. */
export const removeFile = async (): Promise<void> => undefined;
