import { basicNumber2maxUintSaleUnit, unitNumber2NumberStr } from '@/core/units';
import type { GoodsLine } from './goodsLine';

/** A stored line for reading: its counts are those of the unit it was sold in. */
export function toDisplayLine(line: GoodsLine): GoodsLine {
  const { basicUnit, basicNumber, gus, reservedNumber5 } = line;
  return {
    ...line,
    ...basicNumber2maxUintSaleUnit(basicUnit, basicNumber, gus),
    saleUnitPrice: reservedNumber5,
  };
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
