import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import type { GoodsLine } from './goodsLine';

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
