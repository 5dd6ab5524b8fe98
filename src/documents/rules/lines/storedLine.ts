import { numberOf, toFixed } from '@/core/numbers';
import { basicNumber2maxUintSaleUnit, type GoodsUnit, unitNamed, unitNumber2NumberStr } from '@/core/units';
import type { GoodsLine, SaleLine } from './goodsLine';

/**
 * The units of a stored line's goods, with the one it was sold in: where the goods have lost it since, the line's own
 * quantities tell its size. Without it the line would count nothing.
 */
export function unitsWhenSold(line: GoodsLine): GoodsLine['gus'] {
  const { gus, unit, basicUnit, basicNumber, number, price, reservedNumber5 } = line;
  const value = toFixed(numberOf(basicNumber) / numberOf(number), 6);
  if (!basicUnit || unitNamed(gus, basicUnit) || value <= 0) return gus;
  const basic = unit && unit !== basicUnit ? [{ unitName: unit, value: 1, unitPrice: price }] : [];
  const sold: GoodsUnit = { unitName: basicUnit, value, unitPrice: reservedNumber5 };
  return [...(gus?.length ? gus : basic), sold].sort((a, b) => a.value - b.value);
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
    const counts = basicNumber2maxUintSaleUnit(line.basicUnit, line.basicNumber, unitsWhenSold(line));
    return { ...line, ...counts, saleUnitPrice: line.reservedNumber5 };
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
