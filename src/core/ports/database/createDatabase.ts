import { newQueue } from '../../newQueue';
export type SqlValue = string | number | null;

/** The new row's id is not among it, since Android cuts it to 32 bits: ask for `last_insert_rowid()`. */
interface Written {
  changes: number;
}

/** Nothing can be read or written; the words tell the user why. */
export class DatabaseClosed extends Error {}

/** What a platform's SQLite offers: one statement at a time on one open file. */
export interface SqlDriver {
  run(sql: string, values?: readonly SqlValue[]): Promise<Written>;
  all<Row>(sql: string, values?: readonly SqlValue[]): Promise<Row[]>;
  /** Several statements without values. */
  exec(sql: string): Promise<void>;
  close(): Promise<void>;
}

export interface Sql {
  run(sql: string, values?: readonly SqlValue[]): Promise<Written>;
  all<Row>(sql: string, values?: readonly SqlValue[]): Promise<Row[]>;
  /** Several statements without values. */
  exec(sql: string): Promise<void>;
  /** Rows in the order of the columns. `verb` is `insert` unless given, for example `insert or replace`. */
  insertRows(
    table: string,
    columns: readonly string[],
    rows: readonly (readonly SqlValue[])[],
    verb?: string,
  ): Promise<void>;
}

export interface Database extends Sql {
  /** All or nothing. Statements from outside wait until it ends, reads included. */
  transaction<Result>(task: (sql: Sql) => Promise<Result>): Promise<Result>;
  close(): Promise<void>;
  /** Takes the file off the device, readable or not; the next statement begins a new one. */
  remove(): Promise<void>;
}

/** One call per row is some forty times slower than this many rows in one parameter. */
const rowsPerCall = 2000;

const quoted = (name: string) => `"${name.replaceAll('"', '""')}"`;

function sqlOver(driver: () => Promise<SqlDriver>): Sql {
  const run: Sql['run'] = async (sql, values) => (await driver()).run(sql, values);
  return {
    run,
    all: async (sql, values) => (await driver()).all(sql, values),
    exec: async (sql) => (await driver()).exec(sql),
    async insertRows(table, columns, rows, verb = 'insert') {
      const fields = columns.map((_column, index) => `json_extract(fields, '$[${index}]')`);
      // Unless materialized, SQLite unpacks a row anew for each of its columns.
      const sql = `with given as materialized (select jsonb(value) as fields from json_each(?))
        ${verb} into ${quoted(table)} (${columns.map(quoted)}) select ${fields} from given`;
      for (let first = 0; first < rows.length; first += rowsPerCall) {
        await run(sql, [JSON.stringify(rows.slice(first, first + rowsPerCall))]);
      }
    },
  };
}

/** Work on an opened file. One that fails is closed: nobody could take it off the device while it is open. */
export async function prepared(
  driver: SqlDriver,
  task: (driver: SqlDriver) => Promise<void>,
): Promise<SqlDriver> {
  try {
    await task(driver);
    return driver;
  } catch (failure) {
    await driver.close().catch(() => undefined);
    throw failure;
  }
}

/** One connection and one queue over it. The file is opened by the first statement. */
export function createDatabase(
  open: () => Promise<SqlDriver>,
  remove: () => Promise<void> = async () => undefined,
): Database {
  let driver: Promise<SqlDriver> | undefined;
  const inTurn = newQueue();

  const opened = () => {
    driver ??= open().catch((failure: unknown) => {
      driver = undefined;
      throw failure;
    });
    return driver;
  };
  const direct = sqlOver(opened);

  const transaction: Database['transaction'] = (task) =>
    inTurn(async () => {
      let ended = false;
      const inside = sqlOver(async () => {
        if (ended) throw new Error('The transaction has ended.');
        return opened();
      });
      await direct.run('begin immediate');
      try {
        const result = await task(inside);
        ended = true;
        await direct.run('commit');
        return result;
      } catch (failure) {
        ended = true;
        // SQLite has rolled back by itself after some failures; the first failure is the one to report.
        await direct.run('rollback').catch(() => undefined);
        throw failure;
      }
    });

  async function close(): Promise<void> {
    const current = driver;
    driver = undefined;
    await (await current)?.close();
  }

  return {
    transaction,
    run: (sql, values) => inTurn(() => direct.run(sql, values)),
    all: (sql, values) => inTurn(() => direct.all(sql, values)),
    exec: (sql) => transaction((inside) => inside.exec(sql)),
    insertRows: (...rows) => transaction((sql) => sql.insertRows(...rows)),
    close: () => inTurn(close),
    remove: () =>
      inTurn(async () => {
        await close().catch(() => undefined);
        await remove();
      }),
  };
}
