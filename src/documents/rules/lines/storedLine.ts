import { numberOf, toFixed } from '@/core/numbers';
import {
  basicNumber2maxUintSaleUnit,
  type GoodsUnit,
  madeWhole,
  unitNamed,
  unitNumber2NumberStr,
} from '@/core/units';
import type { GoodsLine, SaleLine } from './goodsLine';

/**
 * How many basic units the line's own unit held when it was sold, as its two quantities tell. Counts are stored rounded:
 * the size `now`, and then a whole one, hold where they come to the same count.
 */
function sizeWhenSold({ basicNumber, number }: Partial<GoodsLine>, now = 0): number {
  const count = numberOf(number);
  const digits = Math.max(2, `${count}`.split('.')[1]?.length ?? 0);
  const size = toFixed(numberOf(basicNumber) / count, 6);
  const counts = (value: number) => toFixed(madeWhole(numberOf(basicNumber) / value), digits) === count;
  return [now, Math.round(size)].find((value) => value > 0 && counts(value)) ?? size;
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

/** Without a unit of its own a line was sold in the basic one; it must not lose its count. */
export const withSoldUnit = (line: GoodsLine): GoodsLine => ({
  ...line,
  basicUnit: line.basicUnit || line.unit,
});

/** Stored lines for reading: their counts are those of the unit they were sold in. */
export function toDisplayLines(lines: readonly GoodsLine[]): SaleLine[] {
  return lines.map((stored) => {
    const line = withSoldUnit(stored);
    const gus = unitsWhenSold(line);
    const counts = basicNumber2maxUintSaleUnit(line.basicUnit, line.basicNumber, gus);
    return { ...line, ...counts, gus, saleUnitPrice: line.reservedNumber5 };
  });
}

/** The quantity told in boxes and single pieces. */
export function boxesOf({
  numberStr,
  basicUnit,
  number,
  gus,
}: Pick<GoodsLine, 'numberStr' | 'basicUnit' | 'number' | 'gus'>): string {
  return numberStr || unitNumber2NumberStr(basicUnit, number, gus).numberStr;
}
