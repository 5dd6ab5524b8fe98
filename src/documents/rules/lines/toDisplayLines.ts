import { basicNumber2maxUintSaleUnit, unitNumber2NumberStr } from '@/core/units';
import type { GoodsLine, SaleLine } from './goodsLine';
import { unitsWhenSold } from './unitsWhenSold';

/** Stored lines for reading: their counts are those of the unit they were sold in. */
export function toDisplayLines(lines: readonly GoodsLine[]): SaleLine[] {
  return lines.map((line) => ({
    ...line,
    ...basicNumber2maxUintSaleUnit(line.basicUnit, line.basicNumber, unitsWhenSold(line)),
    saleUnitPrice: line.reservedNumber5,
  }));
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
