/** Goods in a return of which the service finds no purchase; it asks before the return is saved. */
export interface UnboughtGoods {
  gs?: number[];
  gs2?: number[];
}

/** The ground of their cards: the two blues, thin enough to read on. */
const grounds = { gs: '#415ce340', gs2: '#6b81ef26' };

export function unboughtGround({ gs, gs2 }: UnboughtGoods, goodsId: number): string | undefined {
  if (gs?.includes(goodsId)) return grounds.gs;
  return gs2?.includes(goodsId) ? grounds.gs2 : undefined;
}
