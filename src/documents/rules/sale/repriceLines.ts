import { toFixed } from '@/core/numbers';
import type { GoodsUnit } from '@/core/units';
import type { SaleLine } from '../lines/goodsLine';

/** What one customer pays for goods, by unit. */
export interface CustomerGoodsPrice {
  goodsId: number;
  gus?: GoodsUnit[];
}

/** The goods whose prices depend on the customer. */
export function goodsToReprice(lines: readonly SaleLine[]): number[] {
  return lines.filter(({ goodsName, gift }) => goodsName && gift !== 1).map(({ goodsId }) => goodsId);
}

/**
 * Gives the lines whose goods were asked for another customer's prices; goods that he has no price for cost 0 and are
 * refused at the save. Lines that came after the question have his prices already.
 */
export function repriceLines(
  lines: readonly SaleLine[],
  asked: readonly number[],
  prices: readonly CustomerGoodsPrice[],
): SaleLine[] {
  return lines.map((line) => {
    if (!asked.includes(line.goodsId)) return line;
    const units = prices.find(({ goodsId }) => goodsId === line.goodsId)?.gus ?? [];
    const unit = units.find(({ unitName }) => unitName === line.saleUnit);
    const unitPrice = Number(unit?.unitPrice) || 0;
    return {
      ...line,
      saleUnitPrice: toFixed(unitPrice),
      price: toFixed(unitPrice / (unit?.value || 1)),
    };
  });
}
