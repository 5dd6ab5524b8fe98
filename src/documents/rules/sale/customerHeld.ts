import type { GoodsLine } from '../lines/goodsLine';

/** Why the customer can't change: promotions are his own, and the goods of one would stay without it. */
export function customerHeld(sales: readonly GoodsLine[]): string | undefined {
  return sales.some(({ promotionId, orientId }) => promotionId || orientId)
    ? '当前销售产品中拥有活动产品，请删除活动产品，再修改客户'
    : undefined;
}
