import type { ApiResult } from '@/core/api';
import { received } from '@/core/json';
import type { StoredSale } from '@/documents/rules';
import { getxsdDetail } from '@/offline_store';

/** An order of this device as the service would answer it. */
export async function loadOrder(id: number): Promise<ApiResult<StoredSale>> {
  const { item, ...result } = received(await getxsdDetail(id));
  if (!item) return result;
  const { itemVoList, ...order } = item;
  // A row's type says of every column that it may be null; these were written with the order.
  return { ...result, item: { ...order, saleBusinessItemVoList: itemVoList } as StoredSale };
}
