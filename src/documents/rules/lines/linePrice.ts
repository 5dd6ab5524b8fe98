import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { hjMoneyDdw } from '@/core/units';
import { goodsOf, type QuantityRow } from '../quantities/quantityRow';
import type { GoodsLine } from './goodsLine';

/** Gifts may cost nothing, everything else must cost something. */
export function lacksPrice(price: NumberLike, { gift }: Pick<GoodsLine, 'gift'>): boolean {
  if (price === undefined || price === null || price === '' || Number.isNaN(Number(price))) return true;
  return gift === 1 ? Number(price) < 0 : Number(price) <= 0;
}

/** Percent of the price that is left above the cost; 0 for goods without a price. */
export function grossMargin({ price, arrivePrice }: Pick<GoodsLine, 'price' | 'arrivePrice'>): number {
  const sold = numberOf(price);
  return sold ? toFixed((100 * (sold - numberOf(arrivePrice))) / sold) : 0;
}

/** The part of a price that is left above the cost, such as 0.25; empty for goods without a price. */
export function marginShare(price: NumberLike, cost: NumberLike): string {
  const sold = numberOf(price);
  return sold > 0 ? toFixed((sold - numberOf(cost)) / sold).toFixed(2) : '';
}

/** What the rows of one goods come to, each at its price per sale unit. */
export function amountOfRows(goods: GoodsLine, rows: readonly QuantityRow[]): number {
  return rows.reduce(
    (sum, row) => toFixed(sum + hjMoneyDdw({ ...goodsOf(goods, row), basicNumber: row.basicNumber })),
    0,
  );
}
