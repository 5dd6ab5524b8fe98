import { getGoodsKey } from '@/core/keys';
import { type NumberLike, randomString } from '@/core/numbers';
import { converUnit, getLargeAndLittleNumber } from '@/core/units';
import { type CountKind, isCounted, preparedCount } from '../datedRows/counting';
import type { GoodsLine } from '../lines/goodsLine';

/** Whatever was found of a goods, of one production date and batch. */
export interface FreeLine extends GoodsLine {
  baseUnit?: string | null;
  /** 1: put together from other goods. */
  type?: number | null;
  /** The pass that counts now. */
  times?: number;
  inven1?: NumberLike;
  inven2?: NumberLike;
  inven3?: NumberLike;
  /** The count of this pass, in basic units. */
  inventory?: NumberLike;
}

const laterPasses: Readonly<Record<number, 'inven2' | 'inven3'>> = { 2: 'inven2', 3: 'inven3' };

/** Where the counts of a pass stand. Counts that were not shown would be lost with the next save. */
const passField = (times = 1) => laterPasses[times] ?? 'inven1';

export function storedLine(line: FreeLine): FreeLine {
  const inventory = line[passField(line.times)];
  const key = line.id ? String(line.id) : randomString(30);
  return { ...line, key, inventory, basicNumber: inventory, unit: line.baseUnit ?? line.unit };
}

/** The line after its quantity was picked, scanned or added up. */
export const recounted = (line: FreeLine): FreeLine => ({
  ...line,
  ...converUnit(line),
  inventory: line.basicNumber,
});

/** Goods that others are put together from are never counted themselves. */
export const isGeneral = ({ type }: FreeLine) => Number(type) === 1;

export const namesOf = (lines: readonly FreeLine[]) => lines.map(({ goodsName }) => goodsName).join(',');

/** All lines of the goods, ready for their fields. */
export const entriesOf = (lines: readonly FreeLine[], goods: FreeLine, kind: CountKind) =>
  lines.filter((line) => getGoodsKey(line) === getGoodsKey(goods)).map((line) => preparedCount(line, kind));

export function sentLine({ batch, unit, goodsId, goodsName, inventory, note, produceDate }: FreeLine) {
  return { batch, baseUnit: unit, goodsId, goodsName, inventory, note, produceDate };
}

/** The line after its count was saved: what the picker and the scanner take for its quantity follows. */
export const savedLine = (line: FreeLine): FreeLine => ({ ...line, basicNumber: line.inventory });

/** Each save replaces the whole count: the entries of one goods take all lines of the others along. */
export function withOtherGoods(entries: readonly FreeLine[], lines: readonly FreeLine[]): FreeLine[] {
  const counted = entries.filter(isCounted);
  return [...counted, ...lines.filter(({ goodsId }) => goodsId !== counted[0]?.goodsId)];
}

/** The list after the lines of one goods were counted: they stand where they stood, without those that were removed. */
export function withEntries(lines: readonly FreeLine[], entries: readonly FreeLine[]): FreeLine[] {
  const [goods] = entries;
  const isCountedNow = (line: FreeLine) => goods !== undefined && getGoodsKey(line) === getGoodsKey(goods);
  const place = lines.findIndex(isCountedNow);
  return lines.flatMap((line, index) => (index === place ? entries : isCountedNow(line) ? [] : [line]));
}

export function freeCountText({ gus, unit, inventory }: FreeLine): string {
  if (inventory === undefined || inventory === null || inventory === '') return '';
  if ((gus?.length ?? 0) < 2) return `${inventory}${unit ?? ''}`;
  return getLargeAndLittleNumber({ gus, unit, basicNumber: inventory }).numberStr;
}
