import type { GoodsLine } from '../lines/goodsLine';

/** Goods that are chosen without a quantity: a second tap takes them out, under whatever promotion they are listed. */
export function toggleGoods(chosen: readonly GoodsLine[], { url, imgUrl, ...goods }: GoodsLine): GoodsLine[] {
  const others = chosen.filter(({ goodsId }) => goodsId !== goods.goodsId);
  return others.length < chosen.length ? others : [...chosen, goods];
}
