import { datePattern, readProduceDate } from '@/core/dates';
import { type NumberLike, numberOf, randomString, regexNum, toFixed } from '@/core/numbers';
import { type GoodsUnit, getLargeAndLittleNumber } from '@/core/units';
import { notNegative, wholeCount } from '../quantities/quantityRow';
import type { DatedEntry, EntryRules } from './dateEntries';
import { isCalendarDate, isDashedDate, repeatsBatch, typedEntryDate } from './entryDates';

/** One row of a stock take; other fields of the service travel along. */
export interface CountedEntry extends DatedEntry {
  /** Empty for entries that were added on the phone. */
  id?: number | '' | null;
  stockItemId?: number | '' | null;
  goodsId: number;
  goodsName?: string;
  packNorms?: string | null;
  barcode?: string | null;
  gus?: GoodsUnit[] | null;
  unit?: string | null;
  /** In basic units. */
  stock?: NumberLike;
  /** Counted, in basic units; absent until counted. */
  inventory?: NumberLike;
  /** It came with a count: emptied, it counts 0. */
  hadCount?: boolean;
}

export interface CountRecord {
  items: CountedEntry[];
  status: 2;
}

/** In what the counts differ: by a scan, of a task's goods, of whatever is found; without a network too. */
export interface CountKind extends Pick<EntryRules<CountedEntry>, 'readDate' | 'isDate' | 'sameDate'> {
  /** What the fields of an entry show that nobody has counted yet, and of one that was just added. */
  uncounted: 0 | '';
  added: 0 | '';
  /** Rounds counts of goods with a single unit as well. */
  rounded?: true;
  /** Entries that the service knows can only be counted, if need be as 0. */
  keepsStored?: true;
  futureDates?: true;
  /** An entry that the books don't have and nobody counted is stored as 0. */
  zeroWithoutStock?: true;
  /** Each chosen line opens its goods once more. */
  singly?: true;
  /** Lists nothing where nothing is known of a count or stock. */
  blanks?: true;
  words: { badDate: string; noDate: string; noGoods: string };
}

const badDate = '生产日期格式不正确,例:20220812或者2022-08-12,并且不能大于今天!';

const taskCount: CountKind = {
  readDate: (text) => readProduceDate(text),
  isDate: isCalendarDate,
  uncounted: '',
  added: '',
  keepsStored: true,
  zeroWithoutStock: true,
  words: { badDate, noDate: '该商品有多条盘点记录，必须填写生产日期', noGoods: '请选择产品！' },
};

const freeCounting: CountKind = {
  ...taskCount,
  uncounted: 0,
  rounded: true,
  keepsStored: undefined,
  sameDate: '生产日期已存在，不能重复请修改！',
  words: { ...taskCount.words, noDate: '必须填写生产日期' },
};

/** Without a network: a month and day 00 pass, and dates to come. */
const onDevice = {
  isDate: isDashedDate,
  futureDates: true,
  words: {
    badDate: '生产日期格式不正确,例:20220812或者2022-08-12!',
    noDate: '必须填写生产日期',
    noGoods: '请先选择产品！',
  },
} satisfies Partial<CountKind>;

export const countKinds = {
  task: taskCount,
  scan: {
    ...taskCount,
    readDate: (text) => ({ text: typedEntryDate(text) }),
    isDate: (text) => datePattern.test(text),
    added: 0,
  },
  free: freeCounting,
  offlineTask: {
    ...taskCount,
    ...onDevice,
    readDate: (text) => ({ text: typedEntryDate(text) }),
    keepsStored: undefined,
    zeroWithoutStock: undefined,
    singly: true,
    blanks: true,
  },
  offlineFree: { ...freeCounting, ...onDevice },
} satisfies Record<string, CountKind>;

export const isCounted = ({ inventory }: CountedEntry) =>
  inventory !== undefined && inventory !== null && inventory !== '';

export function largestUnitOf({ gus }: Pick<CountedEntry, 'gus'>): GoodsUnit | undefined {
  return gus && gus.length > 1 ? gus.at(-1) : undefined;
}

/** The entry with what its fields show. */
export function preparedCount<Entry extends CountedEntry>(entry: Entry, { uncounted }: CountKind): Entry {
  if (!isCounted(entry)) {
    return { ...entry, largeDataInventory: uncounted, littleDataInventory: uncounted };
  }
  const { gus, unit, inventory } = entry;
  const { largeNumber, littleNumber } = getLargeAndLittleNumber({ gus, unit, basicNumber: inventory });
  return { ...entry, largeDataInventory: largeNumber, littleDataInventory: littleNumber, hadCount: true };
}

function withInventory<Entry extends CountedEntry>(entry: Entry, { rounded }: CountKind): Entry {
  const little = numberOf(entry.littleDataInventory);
  const largest = largestUnitOf(entry);
  if (!largest) return { ...entry, inventory: rounded ? toFixed(little) : little };
  const large = Math.trunc(numberOf(entry.largeDataInventory)) * largest.value;
  return { ...entry, inventory: toFixed(large + little) };
}

function typedCount<Entry extends CountedEntry>(
  entry: Entry,
  field: string,
  text: string,
  kind: CountKind,
): Entry {
  // The 0 that an uncounted entry may show was typed by nobody.
  const typed: Entry = isCounted(entry) ? { ...entry } : preparedCount(entry, { ...kind, uncounted: '' });
  if (field === 'large') {
    const large = notNegative(wholeCount(text));
    typed.largeDataInventory = large === '' && !entry.hadCount ? '' : large || 0;
  } else {
    // What is no number must not be stored as a count of 0 while the field shows something else.
    const little = `${notNegative(regexNum(text))}`;
    typed.littleDataInventory = entry.barcode ? wholeCount(little) : little;
  }
  // Emptied again, an entry looks as if nobody had counted it: nor did he.
  const isBlank = `${typed.largeDataInventory ?? ''}${typed.littleDataInventory ?? ''}` === '';
  return isBlank ? preparedCount({ ...typed, inventory: '' }, kind) : withInventory(typed, kind);
}

/** The goods once more, for a production date that the stock does not know. */
const addedCount = <Entry extends CountedEntry>(goods: Entry, { added }: CountKind): Entry => ({
  ...goods,
  id: '',
  stockItemId: '',
  produceDate: '',
  key: randomString(32),
  inventory: 0,
  stock: 0,
  largeDataInventory: added,
  littleDataInventory: added,
  hadCount: false,
});

export const countRules = <Entry extends CountedEntry>(kind: CountKind): EntryRules<Entry> => ({
  ...kind,
  noDate: '请先输入已有条目的有效生产日期，然后增加条目;例:20220809/2022-08-09',
  count: (entry, field, text) => typedCount(entry, field, text, kind),
  add: (first) => addedCount(first, kind),
  stays: ({ id }) => Boolean(kind.keepsStored && id),
});

export const noCounts = '没有有效的盘点数据!';

/** The books have it, and nothing of it was found: it needs no date that the books lack. */
const isGone = (entry: CountedEntry) =>
  Boolean(entry.stockItemId) && isCounted(entry) && numberOf(entry.inventory) === 0;

/** What is wrong with the dates of counted entries; `today` as yyyy-MM-dd. */
export function checkCountDates(
  entries: readonly CountedEntry[],
  today: string,
  { isDate, futureDates, words }: CountKind,
): string | undefined {
  const isBad = ({ produceDate }: CountedEntry) =>
    Boolean(produceDate) &&
    (!isDate(`${produceDate}`) || (!futureDates && readProduceDate(produceDate).text > today));
  if (entries.some(isBad)) return words.badDate;
  if (repeatsBatch(entries)) return '生产日期重复!';
  const undated = entries.filter(({ produceDate }) => !produceDate);
  const mixed = undated.length < entries.length && !undated.every(isGone);
  return mixed ? words.noDate : undefined;
}

/** What the scanner hands over, or what is wrong with it. */
export function countRecord(entries: readonly CountedEntry[], today: string): CountRecord | string {
  if (entries.length === 0) return '必须有产品才允许保存!';
  const items = entries.filter(isCounted);
  const fault = checkCountDates(entries, today, countKinds.scan) ?? (items.length > 0 ? undefined : noCounts);
  return fault ?? { items, status: 2 };
}

interface CountedPlace {
  goodsId?: number | string | null;
  produceDate?: string | null;
  batch?: string | null;
}

/** How the service tells the rows of a stock take apart. */
export const keyFlag = ({ goodsId, produceDate, batch }: CountedPlace) =>
  `${goodsId}_${produceDate || 'noProduceDate'}_${batch || 'noBatch'}`;

/**
 * Whether nothing is left of a row of the books whose entry got another date or batch. Where the books have that one too and
 * nobody counted it, the goods were only counted in the wrong place, and the row is still to count.
 */
export function isEmptied<Row extends CountedPlace & { id: number }>(
  row: Row,
  entries: readonly (CountedPlace & Pick<CountedEntry, 'stockItemId'>)[],
  books: readonly Row[],
  seen = new Set<Row>(),
): boolean {
  const moved = entries.find(({ stockItemId }) => stockItemId === row.id);
  if (!moved || !books.includes(row)) return false;
  seen.add(row);
  // Whoever corrects a date may leave the batch as it was.
  const dayOf = ({ goodsId, produceDate }: CountedPlace) => keyFlag({ goodsId, produceDate });
  const placeOf = dayOf(moved) === dayOf(row) ? keyFlag : dayOf;
  const isCounted = (place: Row) =>
    entries.some((one) => one !== moved && keyFlag(one) === keyFlag(place)) ||
    isEmptied(place, entries, books, seen);
  const places = books.filter((one) => placeOf(one) === placeOf(moved));
  return places.every((place) => seen.has(place) || isCounted(place));
}
