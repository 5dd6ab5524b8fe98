import type { ApiResult } from '@/core/api';
import { received } from '@/core/json';
import type { StoredSale } from '@/documents/rules';
import { getcgdDetail, getxsdDetail } from '@/offline_store';
import type { StoredOrder } from '@/purchase';

/** An order of this device as the service would answer it, with its lines under the name that they have there. */
async function asAnswered<Order>(
  stored: ReturnType<typeof getxsdDetail>,
  lines: keyof Order,
): Promise<ApiResult<Order>> {
  const { item, ...result } = received(await stored);
  if (!item) return result;
  const { itemVoList, ...order } = item;
  // A row's type says of every column that it may be null; these were written with the order.
  return { ...result, item: { ...order, [lines]: itemVoList } as Order };
}

export const loadSalesOrder = (id: number) =>
  asAnswered<StoredSale>(getxsdDetail(id), 'saleBusinessItemVoList');

export const loadPurchaseOrder = (id: number) =>
  asAnswered<StoredOrder>(getcgdDetail(id), 'businessItemList');
