import { Platform } from 'react-native';
import { DatabaseClosed, prepared, type SqlDriver, type SqlValue } from './createDatabase';

/** In the browser a statement that meets a full disk is never answered; the ones after it are. */
const answerLimit = 15_000;

function inTime<Answer>(work: Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const late = () => reject(new Error('离线数据没有响应，请检查存储空间是否已满'));
    const timer = setTimeout(late, answerLimit);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** What SQLite says when it finds no room; the browser only tells that a statement could not be ended. */
const noRoom = /disk is full|finalizing statement/i;

const broken = /not a database|malformed/i;

function inPlainWords(failure: unknown): never {
  if (noRoom.test(String(failure))) throw new Error('离线数据没有写入，请检查存储空间是否已满');
  if (broken.test(String(failure)))
    throw new DatabaseClosed('离线数据已损坏，请在“数据同步”中清空数据后重新同步');
  throw failure;
}

const claimLimit = 1500;
let claimed = false;

/**
 * One page of a browser has the file to itself, until it is closed. SQLite must not try while another has it: a page
 * whose first try fails can never open the file again.
 */
async function claim(file: string): Promise<void> {
  if (Platform.OS !== 'web' || claimed || !navigator.locks) return;
  const signal = AbortSignal.timeout(claimLimit);
  await new Promise<void>((done, refused) => {
    const held = () => {
      claimed = true;
      done();
      return new Promise(() => undefined);
    };
    navigator.locks.request(file, { signal }, held).catch(refused);
  }).catch(() => {
    throw new DatabaseClosed('离线数据正在被浏览器的另一个页面使用，请关闭那个页面再重试');
  });
}

/** Phones and browser alike. */
export async function openDriver(file: string): Promise<SqlDriver> {
  await claim(file);
  const inBrowser = Platform.OS === 'web';
  const open = async () => (await import('expo-sqlite')).openDatabaseAsync(file);
  const database = await open().catch((failure: unknown) => {
    // Its program is fetched at the first use.
    throw inBrowser ? new DatabaseClosed('离线数据没有加载成功，请检查网络再刷新页面') : failure;
  });
  const answered = inBrowser ? inTime : <Answer>(work: Promise<Answer>) => work;
  const list = (values: readonly SqlValue[] = []) => [...values];
  const driver: SqlDriver = {
    async run(sql, values) {
      const { changes } = await answered(database.runAsync(sql, list(values))).catch(inPlainWords);
      return { changes };
    },
    all: <Row>(sql: string, values?: readonly SqlValue[]) =>
      answered(database.getAllAsync<Row>(sql, list(values))).catch(inPlainWords),
    exec: (sql) => answered(database.execAsync(sql)).catch(inPlainWords),
    close: () => database.closeAsync(),
  };
  // Larger pages count only before the first table is made; without them, private windows are five times slower.
  const settings = inBrowser
    ? 'pragma page_size=32768; pragma cache_size=-64000;'
    : 'pragma journal_mode=wal;';
  return prepared(driver, ({ exec }) => exec(settings));
}

export async function removeFile(file: string): Promise<void> {
  await claim(file);
  const { deleteDatabaseAsync } = await import('expo-sqlite');
  await deleteDatabaseAsync(file);
}
