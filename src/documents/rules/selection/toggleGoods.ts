import { getGoodsKey } from '@/core/keys';
import type { GoodsLine } from '../lines/goodsLine';

/** Goods that are chosen without a quantity: a second tap takes the goods out, under whatever promotion it stands. */
export function toggleGoods(chosen: readonly GoodsLine[], row: GoodsLine): GoodsLine[] {
  const key = getGoodsKey(row);
  const known = chosen.some(({ goodsId }) => goodsId === row.goodsId);
  const next = chosen.some((line) => getGoodsKey(line) === key)
    ? chosen.filter(({ goodsId }) => goodsId !== row.goodsId)
    : [...chosen, { ...row, number: known ? 1 : 0 }];
  return next.map(({ url, imgUrl, ...line }) => line);
}
