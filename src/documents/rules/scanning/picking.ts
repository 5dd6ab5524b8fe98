import { type NumberLike, numberOf, randomString, toFixed } from '@/core/numbers';
import {
  basicNumber2maxUintSaleUnit,
  maxUintSaleUnit2NumberStr,
  type UnitList,
  unitNamed,
} from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import { isDashedDate, repeatsDate } from './entryDates';

/** What was picked of one production date; other fields of the service travel along. */
export interface PickedEntry {
  key?: string;
  barcode?: string | null;
  unit?: string | null;
  basicNumber?: NumberLike;
  number?: NumberLike;
  numberStr?: string | null;
  produceDate?: string | null;
  /** Per basic unit. */
  price?: NumberLike;
  largeUnit?: string | null;
  largeDataInventory?: NumberLike;
  littleUnit?: string | null;
  littleDataInventory?: NumberLike;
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

interface Picking extends PickingRecord {
  items: PickedEntry[];
}

function unitsOf({ unit, basicNumber }: Pick<PickedEntry, 'unit' | 'basicNumber'>, gus: UnitList) {
  const split = basicNumber2maxUintSaleUnit(unit, basicNumber, gus);
  return {
    large: split.maxUnitNumber,
    little: split.saleUnitNumber,
    units: { largeUnit: split.maxUnit, littleUnit: split.saleUnit, basicUnit: split.saleUnit },
  };
}

export function preparedPicking(record: PickingRecord): Picking {
  const { large, little, units } = unitsOf(record, record.gus);
  return {
    ...record,
    ...units,
    largeDataStock: large,
    littleDataStock: little,
    items: (record.items ?? []).map((entry) => {
      const picked = unitsOf(entry, record.gus);
      return {
        ...entry,
        ...picked.units,
        key: randomString(32),
        largeDataInventory: picked.large,
        littleDataInventory: picked.little,
      };
    }),
  };
}

/** The entry with the quantity that its two counts come to. */
export function countPicked(entry: PickedEntry, gus: UnitList): PickedEntry {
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

export function pickIn(entry: PickedEntry, unit: string, gus: UnitList): PickedEntry {
  const perUnit = numberOf(entry.price) * (unitNamed(gus, unit)?.value || 1);
  return countPicked(
    { ...entry, basicUnit: unit, littleUnit: unit, reservedNumber5: toFixed(perUnit, 4) },
    gus,
  );
}

export function addPicked({ items }: Picking): PickedEntry[] {
  return [...items, { ...items[0], produceDate: '', key: randomString(30) }];
}

export function pickedTotal({ items }: Picking): number {
  return toFixed(
    items.reduce((sum, { basicNumber }) => sum + numberOf(basicNumber), 0),
    4,
  );
}

export function checkPicking({ items }: Picking): string | undefined {
  const wrong = items.flatMap(({ produceDate }, index) =>
    produceDate && !isDashedDate(produceDate) ? [`第${index + 1}条生产日期格式不正确:2022-01-01`] : [],
  );
  if (wrong.length > 0) return wrong.join('');
  return repeatsDate(items) ? '生产日期具有重复,不能保存' : undefined;
}
