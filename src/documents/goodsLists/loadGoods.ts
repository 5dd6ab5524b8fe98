import type { Ask } from '@/core/api';
import { type GoodsFilter, type GoodsQuery, goodsConditionBody, goodsPageBody } from './goodsListRequest';
import { type GoodsListType, goodsLists, type ServiceList } from './goodsLists';

export function loadGoods(ask: Ask, type: GoodsListType, query: GoodsQuery, filter: GoodsFilter) {
  const list: ServiceList = goodsLists[type];
  return list.form === 'page'
    ? ask(list.path, goodsPageBody(query, filter))
    : ask(list.path, goodsConditionBody(query, filter));
}
