import { readProduceDate } from '@/core/dates';
import { type NumberLike, numberOf, randomString, toFixed } from '@/core/numbers';
import {
  basicNumber2maxUintSaleUnit,
  maxUintSaleUnit2NumberStr,
  type UnitList,
  unitNamed,
} from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import { unitsWhenSold } from '../lines/storedLine';
import { notNegative } from '../quantities/quantityRow';
import type { DatedEntry, EntryRules } from './dateEntries';
import { isCalendarDate, isDashedDate, repeatsDate, typedEntryDate } from './entryDates';

/** What was picked of one production date; other fields of the service travel along. */
export interface PickedEntry extends DatedEntry {
  barcode?: string | null;
  unit?: string | null;
  basicNumber?: NumberLike;
  number?: NumberLike;
  numberStr?: string | null;
  /** Per basic unit. */
  price?: NumberLike;
  largeUnit?: string | null;
  littleUnit?: string | null;
  basicUnit?: string | null;
  /** Price per picked unit. */
  reservedNumber5?: NumberLike;
}

/** The line of an out-bound document with the ordered quantity, and what was picked for it. */
export interface PickingRecord extends GoodsLine {
  items?: PickedEntry[];
  largeUnit?: string | null;
  largeDataStock?: NumberLike;
  littleUnit?: string | null;
  littleDataStock?: NumberLike;
}

/** Ready for its fields. */
export interface Picking extends PickingRecord {
  items: PickedEntry[];
}

/** In what the screen and the scan panel differ. */
export interface PickingKind extends Pick<EntryRules<PickedEntry>, 'readDate' | 'isDate'> {
  sameDate: string;
}

export const pickingKinds = {
  scan: {
    readDate: (text) => ({ text: typedEntryDate(text) }),
    isDate: isDashedDate,
    sameDate: '生产日期具有重复,不能保存',
  },
  document: {
    readDate: (text) => readProduceDate(text, '请输入年月日日期格式!'),
    isDate: isCalendarDate,
    sameDate: '生产日期有重复,不能保存',
  },
} satisfies Record<string, PickingKind>;

/** Counted in their unit, or in the basic one where the goods have lost it and nobody knows its size. */
function unitsOf({ unit, basicNumber }: Pick<PickedEntry, 'unit' | 'basicNumber'>, gus: UnitList) {
  const { unitName } = unitNamed(gus, unit) ?? gus?.[0] ?? {};
  const split = basicNumber2maxUintSaleUnit(unitName, basicNumber, gus);
  return {
    large: split.maxUnitNumber,
    little: split.saleUnitNumber,
    units: { largeUnit: split.maxUnit, littleUnit: split.saleUnit, basicUnit: split.saleUnit },
  };
}

/** The units of the goods, with the one that they were ordered in as it was then. Here `unit` names that one. */
export function pickingUnits({ unit, ...line }: GoodsLine): UnitList {
  const gus = unitsWhenSold({ ...line, basicUnit: unit });
  return gus?.length ? gus : [{ unitName: unit ?? '', value: 1 }];
}

export function preparedPicking<Goods extends PickingRecord>(record: Goods): Goods & Picking {
  const gus = pickingUnits(record);
  const { large, little, units } = unitsOf(record, gus);
  const { barcode, unit, price } = record;
  const picked = record.items?.length ? record.items : [{ barcode, unit, price }];
  return {
    ...record,
    ...units,
    largeDataStock: large,
    littleDataStock: little,
    items: picked.map((entry) => {
      const counted = unitsOf({ ...entry, unit: entry.unit ?? unit }, gus);
      return {
        ...entry,
        ...counted.units,
        key: randomString(32),
        largeDataInventory: counted.large,
        littleDataInventory: counted.little,
      };
    }),
  };
}

/** The entry with the quantity that its two counts come to. */
function countPicked(entry: PickedEntry, gus: UnitList): PickedEntry {
  const { largeUnit, largeDataInventory, littleUnit, littleDataInventory } = entry;
  const { basicNumber, number, numberStr } = maxUintSaleUnit2NumberStr(
    largeUnit,
    largeDataInventory,
    littleUnit,
    numberOf(littleDataInventory),
    gus,
  );
  return { ...entry, basicNumber, number, numberStr };
}

function pickIn(entry: PickedEntry, unit: string, gus: UnitList): PickedEntry {
  const perUnit = numberOf(entry.price) * (unitNamed(gus, unit)?.value || 1);
  return countPicked(
    { ...entry, basicUnit: unit, littleUnit: unit, reservedNumber5: toFixed(perUnit, 4) },
    gus,
  );
}

export const pickingRules = ({ readDate, isDate }: PickingKind, gus: UnitList): EntryRules<PickedEntry> => ({
  readDate,
  isDate,
  noDate: '请先输入已有条目的有效生产日期，然后增加条目',
  count(entry, field, text) {
    if (field === 'unit') return pickIn(entry, text, gus);
    const count = notNegative(text);
    const typed = field === 'large' ? { largeDataInventory: count } : { littleDataInventory: count };
    return countPicked({ ...entry, ...typed }, gus);
  },
  add: (first) => ({ ...first, produceDate: '', key: randomString(30) }),
});

interface Shown {
  large?: string | null;
  largeCount: NumberLike;
  little?: string | null;
  littleCount: NumberLike;
}

const inUnits = ({ large, largeCount, little, littleCount }: Shown) =>
  `${large ? `${largeCount || 0}${large}` : ''}${toFixed(littleCount, 4)}${little ?? ''}`;

/** The ordered quantity in largest units and the rest: 2箱6个. */
export const orderedText = (record: Picking) =>
  inUnits({
    large: record.largeUnit,
    largeCount: record.largeDataStock,
    little: record.littleUnit,
    littleCount: record.littleDataStock,
  });

/** What was picked, told in the same way. */
export function pickedText(record: Picking): string {
  const { large, little, units } = unitsOf(
    { ...record, basicNumber: pickedTotal(record) },
    pickingUnits(record),
  );
  return inUnits({
    large: units.largeUnit,
    largeCount: large,
    little: units.littleUnit,
    littleCount: little,
  });
}

export function pickedTotal({ items = [] }: Pick<PickingRecord, 'items'>): number {
  return toFixed(
    items.reduce((sum, { basicNumber }) => sum + numberOf(basicNumber), 0),
    4,
  );
}

/** What was ordered and what was picked, both in the unit that they are counted in. */
export function pickedAgainstOrder(record: Picking): { ordered: string; picked: string } {
  const { gus, unit, basicNumber } = record;
  const basicUnit = gus?.[0]?.unitName ?? unit ?? '';
  return { ordered: `${basicNumber ?? 0}${basicUnit}`, picked: `${pickedTotal(record)}${basicUnit}` };
}

export function checkPicking({ items }: Picking, { isDate, sameDate }: PickingKind): string | undefined {
  const wrong = items.flatMap(({ produceDate }, index) =>
    produceDate && !isDate(produceDate) ? [`第${index + 1}条生产日期格式不正确:2022-01-01`] : [],
  );
  if (wrong.length > 0) return wrong.join('');
  return repeatsDate(items) ? sameDate : undefined;
}
