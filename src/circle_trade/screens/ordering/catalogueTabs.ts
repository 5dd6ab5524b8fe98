import { type ApiResult, apiRequest, type PageResult } from '@/core/api';
import type { CircleGoods } from '@/documents';

const listed = {
  recommended: '/business/circle/purchase/goods/recommend/list',
  new: '/business/circle/purchase/goods/new/list',
  preference: '/business/circle/purchase/goods/preference/list',
} as const;

/** A list of its own, or the id of a category. */
export type CatalogueTab = 'all' | 'promotion' | keyof typeof listed | number;

export const fixedTabs = [
  { id: 'all', name: '全部' },
  { id: 'recommended', name: '推荐品' },
  { id: 'new', name: '新品' },
  { id: 'promotion', name: '促销品' },
  { id: 'preference', name: '常购品' },
] as const satisfies readonly { id: CatalogueTab; name: string }[];

interface Asked {
  supplierId: number;
  tab: CatalogueTab;
  /** Under which the goods stand. */
  promotionIds?: number[];
  text: string;
  page: number;
  size: number;
}

/** One page of what a supplier offers. */
export async function loadCatalogue(asked: Asked): Promise<ApiResult<PageResult<CircleGoods>>> {
  const { supplierId, tab, promotionIds, text, page, size } = asked;
  const query = {
    condition: text,
    currentPage: page,
    pageSize: size,
    brandId: null,
    type: null,
    supplierId,
  };
  if (tab === 'promotion') {
    return apiRequest('/business/circle/purchase/goods/promotion/list', { ...query, promotionIds });
  }
  if (tab !== 'all' && typeof tab === 'string') return apiRequest(listed[tab], query);
  const category = tab === 'all' ? 0 : tab;
  if (category < 0) return { code: 1, msg: '参数错误，无法请求数据！' };
  const goodsType = category ? [category] : null;
  return apiRequest('/business/circle/purchase/goods/list', { ...query, goodsType });
}
