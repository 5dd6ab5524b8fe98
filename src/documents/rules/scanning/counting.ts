import { datePattern, readProduceDate } from '@/core/dates';
import { type NumberLike, numberOf, randomString, toFixed } from '@/core/numbers';
import { type GoodsUnit, getLargeAndLittleNumber } from '@/core/units';
import { wholeCount } from '../quantities/quantityRow';
import { repeatsDate } from './entryDates';

/** One row of a stock-taking; other fields of the service travel along. */
export interface CountedEntry {
  /** Empty for entries that were added on the phone. */
  id?: number | '';
  stockItemId?: number | '';
  key?: string;
  goodsId?: number;
  goodsName?: string;
  packNorms?: string | null;
  barcode?: string | null;
  gus?: GoodsUnit[] | null;
  unit?: string | null;
  /** In basic units. */
  stock?: NumberLike;
  /** Counted, in basic units; absent until counted. */
  inventory?: NumberLike;
  produceDate?: string | null;
  batch?: string | null;
  largeDataInventory?: NumberLike;
  littleDataInventory?: NumberLike;
}

export interface CountRecord {
  items: CountedEntry[];
  status: 2;
}

const counted = ({ inventory }: CountedEntry) => inventory !== undefined && inventory !== null;

export function largestUnitOf({ gus }: CountedEntry): GoodsUnit | undefined {
  return gus && gus.length > 1 ? gus.at(-1) : undefined;
}

export function preparedCount(entry: CountedEntry): CountedEntry {
  if (!counted(entry)) return entry;
  const { gus, unit, inventory } = entry;
  const { largeNumber, littleNumber } = getLargeAndLittleNumber({ gus, unit, basicNumber: inventory });
  return { ...entry, largeDataInventory: largeNumber, littleDataInventory: littleNumber };
}

function withInventory(entry: CountedEntry): CountedEntry {
  const large = Math.trunc(numberOf(entry.largeDataInventory)) * (largestUnitOf(entry)?.value ?? 0);
  return { ...entry, inventory: toFixed(large + numberOf(entry.littleDataInventory), 4) };
}

export function countLarge(entry: CountedEntry, text: string): CountedEntry {
  return withInventory({ ...entry, largeDataInventory: wholeCount(text) || 0 });
}

export function countLittle(entry: CountedEntry, text: string): CountedEntry {
  return withInventory({ ...entry, littleDataInventory: entry.barcode ? wholeCount(text) : text });
}

/** The goods once more, for a production date that the stock does not know. */
export function addCount(entries: readonly CountedEntry[]): CountedEntry[] {
  const fresh: CountedEntry = {
    ...entries[0],
    id: '',
    stockItemId: '',
    produceDate: '',
    batch: '',
    key: randomString(32),
    inventory: 0,
    stock: 0,
    largeDataInventory: 0,
    littleDataInventory: 0,
  };
  return [...entries, fresh];
}

/** `today` as yyyy-MM-dd. */
export function checkCounts(entries: readonly CountedEntry[], today: string): string | undefined {
  if (entries.length === 0) return '必须有产品才允许保存!';
  const isBad = ({ produceDate }: CountedEntry) =>
    Boolean(produceDate) &&
    (!datePattern.test(`${produceDate}`) || readProduceDate(produceDate).text > today);
  if (entries.some(isBad)) return '生产日期格式不正确,例:20220812或者2022-08-12,并且不能大于今天!';
  if (repeatsDate(entries)) return '生产日期重复!';
  if (entries.length > 1 && entries.some(({ produceDate }) => !produceDate)) {
    return '该商品有多条盘点记录，必须填写生产日期';
  }
  return entries.some(counted) ? undefined : '没有有效的盘点数据!';
}

export function countRecord(entries: readonly CountedEntry[]): CountRecord {
  return { items: entries.filter(counted), status: 2 };
}
