import type { GoodsLine } from '../lines/goodsLine';
import type { SaleCompany } from './saleCompany';
import type { SaleDocument } from './saleDocument';
import { isBooked } from './saleFunds';

/** Why the customer can't change: promotions are his own, and the goods of one would stay without it. */
export function customerHeld(sales: readonly GoodsLine[]): string | undefined {
  return sales.some(({ promotionId, orientId }) => promotionId || orientId)
    ? '当前销售产品中拥有活动产品，请删除活动产品，再修改客户'
    : undefined;
}

/** The same of a document that may be stored. Another customer has other prices, which not every user may see. */
export function storedCustomerHeld(
  document: SaleDocument,
  { stockViewPrice }: Pick<SaleCompany, 'stockViewPrice'>,
): string | undefined {
  if (!stockViewPrice) return '出入库单据不能看价格，不能修改客户';
  return customerHeld(document.sales) ?? (isBooked(document) ? '单据已收帐，不能修改客户' : undefined);
}
