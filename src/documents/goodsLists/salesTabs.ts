import type { Ask } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import type { GoodsFilter, GoodsQuery } from './goodsListRequest';

/** Lists of their own above the categories of the sales goods. */
export const salesTabs = {
  new: { title: '新品', path: '/business/sale/goods/new/list' },
  recommended: { title: '推荐品', path: '/common/company/goods/list2/recommend' },
  promotion: { title: '活动品', path: '/business/sale/goods/promotion/list' },
  preference: { title: '进店品', path: '/business/sale/goods/preference/list' },
} as const;

export type SalesTab = keyof typeof salesTabs;

/** These lists know the customer and his department, and no other filter. */
export function loadSalesTab(ask: Ask, tab: SalesTab, query: GoodsQuery, filter: GoodsFilter) {
  const { customerId, saleDepartId } = filter;
  const seller = saleDepartId ? { customerId, saleDepartId } : { customerId };
  const paged = { ...seller, pageSize: query.size, paging: 1 } as const;
  const text = trimSpace(query.text);
  return tab === 'recommended'
    ? ask(salesTabs[tab].path, { ...paged, keyword: text, page: query.page })
    : ask(salesTabs[tab].path, { ...paged, condition: text, currentPage: query.page });
}
