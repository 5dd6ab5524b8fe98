import { type ApiResult, apiRequest } from '@/core/api';
import type { StoredQuotation, StoredQuotationItem } from '../../rules/quotation/quotation';

export const loadHeader = (id: number) => apiRequest('/quotation/detail', id);

export async function loadItems(id: number): Promise<ApiResult<StoredQuotationItem[]>> {
  const { item, ...result } = await apiRequest('/quotation/item/list', {
    currentPage: 1,
    pageSize: 10_000,
    id,
  });
  return { ...result, item: item?.list ?? [] };
}

/** The whole quotation: one that is there in part only must not be changed. */
export async function loadQuotation(id: number): Promise<ApiResult<StoredQuotation>> {
  const [header, items] = await Promise.all([loadHeader(id), loadItems(id)]);
  const refused = [header, items].find(({ code }) => code !== 0);
  if (refused) return { code: refused.code, msg: refused.msg };
  return { code: 0, item: header.item && { header: header.item, items: items.item ?? [] } };
}
