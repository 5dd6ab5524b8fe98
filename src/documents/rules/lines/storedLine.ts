import { numberOf, toFixed } from '@/core/numbers';
import {
  basicNumber2maxUintSaleUnit,
  type GoodsUnit,
  madeWhole,
  unitNamed,
  unitNumber2NumberStr,
} from '@/core/units';
import type { GoodsLine, SaleLine } from './goodsLine';

/** Whether a count is the stored one, which may have been rounded. */
function isStored(count: number, stored: number): boolean {
  const digits = Math.max(2, `${stored}`.split('.')[1]?.length ?? 0);
  return toFixed(count, digits) === stored;
}

/**
 * How many basic units the line's own unit held when it was sold, as its two quantities tell: what it holds `now`, or a
 * whole number, where that comes to the stored count.
 */
function sizeWhenSold({ basicNumber, number }: Partial<GoodsLine>, now = 0): number {
  const [pieces, count] = [numberOf(basicNumber), numberOf(number)];
  const size = toFixed(pieces / count, 6);
  const fits = (value: number) => value > 0 && isStored(madeWhole(pieces / value), count);
  return [now, Math.round(size)].find(fits) ?? size;
}

/**
 * The units of a stored line's goods, with the one it was sold in as that was then: the goods may have lost or resized it
 * since. Else the line would count nothing, or something else.
 */
export function unitsWhenSold(line: Partial<GoodsLine>): GoodsLine['gus'] {
  const { gus, unit, basicUnit, price, reservedNumber5 } = line;
  const now = unitNamed(gus, basicUnit);
  const value = sizeWhenSold(line, now?.value);
  // Gifts of promotions count basic units by another one.
  if (!basicUnit || now?.value === 1 || now?.value === value || value <= 0) return gus;
  const others = gus?.filter((other) => other !== now);
  const basic = unit && unit !== basicUnit ? [{ unitName: unit, value: 1, unitPrice: price }] : [];
  const sold: GoodsUnit = { unitName: basicUnit, value, unitPrice: reservedNumber5 };
  return [...(others?.length ? others : basic), sold].sort((a, b) => a.value - b.value);
}

/** A stored line with its counts in the unit that it was sold in. */
export function countedAsSold(stored: GoodsLine): GoodsLine {
  // Without a unit of its own a line was sold in the basic one; it must not lose its count.
  const line = { ...stored, basicUnit: stored.basicUnit || stored.unit };
  const gus = unitsWhenSold(line);
  const counts = basicNumber2maxUintSaleUnit(line.basicUnit, line.basicNumber, gus);
  const number = numberOf(line.number);
  const counted = { ...line, ...counts, gus };
  return isStored(numberOf(counts.number), number) ? { ...counted, number } : counted;
}

/** Stored lines for reading. */
export const toDisplayLines = (lines: readonly GoodsLine[]): SaleLine[] =>
  lines.map((line) => ({ ...countedAsSold(line), saleUnitPrice: line.reservedNumber5 }));

/** The quantity told in boxes and single pieces. */
export function boxesOf({
  numberStr,
  basicUnit,
  number,
  gus,
}: Pick<GoodsLine, 'numberStr' | 'basicUnit' | 'number' | 'gus'>): string {
  return numberStr || unitNumber2NumberStr(basicUnit, number, gus).numberStr;
}
