import type { NumberLike } from '@/core/numbers';
import type { GoodsLine } from './goodsLine';

/** Gifts may cost nothing, everything else must cost something. */
export function lacksPrice(price: NumberLike, { gift }: Pick<GoodsLine, 'gift'>): boolean {
  if (price === undefined || price === null || price === '' || Number.isNaN(Number(price))) return true;
  return gift === 1 ? Number(price) < 0 : Number(price) <= 0;
}
