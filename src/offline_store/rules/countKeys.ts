/** What tells the rows of a count apart. */
interface CountedGoods {
  goodsId?: number | string | null;
  batch?: string | null;
  produceDate?: string | null;
}

export const countKey = ({ goodsId, batch, produceDate }: CountedGoods) =>
  `${goodsId}_${batch || 'noBatch'}_${produceDate || 'noProduceDate'}`;

const columns = { 1: 'inven1', 2: 'inven2', 3: 'inven3' } as const;
export type CountColumn = (typeof columns)[keyof typeof columns];

/** Where the counts of a pass stand; there are three passes. */
export const countColumn = (times: number | null): CountColumn | undefined =>
  columns[times as keyof typeof columns];
