import { type ApiResult, apiRequest } from '@/core/api';
import type { GoodsLine } from '@/documents';
import type { PurchaseOrder } from '../rules/purchaseRecords';

/** An order whose production dates are texts, as those of all other documents. */
export type ReadableOrder = Omit<PurchaseOrder, 'itemVoList'> & { itemVoList: GoodsLine[] };

export async function loadOrder(id: number): Promise<ApiResult<ReadableOrder>> {
  const { item, ...answer } = await apiRequest('/app/purchase/print', { id });
  if (!item) return answer;
  const itemVoList = (item.itemVoList ?? []).map((line) => ({
    ...line,
    produceDate: line.produceDate && [line.produceDate].flat().join('-'),
  }));
  return { ...answer, item: { ...item, itemVoList } };
}
