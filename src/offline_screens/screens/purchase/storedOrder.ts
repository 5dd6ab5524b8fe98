import type { ApiResult } from '@/core/api';
import { received } from '@/core/json';
import { getcgdDetail } from '@/offline_store';
import type { StoredOrder } from '@/purchase';

/** An order of this device as the service would answer it. */
export async function loadOrder(id: number): Promise<ApiResult<StoredOrder>> {
  const { item, ...result } = received(await getcgdDetail(id));
  if (!item) return result;
  const { itemVoList, ...order } = item;
  // A row's type says of every column that it may be null; these were written with the order.
  return { ...result, item: { ...order, businessItemList: itemVoList } as StoredOrder };
}
