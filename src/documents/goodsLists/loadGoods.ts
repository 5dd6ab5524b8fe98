import { apiRequest } from '@/core/api';
import { type GoodsFilter, type GoodsQuery, goodsConditionBody, goodsPageBody } from './goodsListRequest';
import { type GoodsList, type GoodsListType, goodsLists } from './goodsLists';

export function loadGoods(type: GoodsListType, query: GoodsQuery, filter: GoodsFilter) {
  const list: GoodsList = goodsLists[type];
  return list.form === 'page'
    ? apiRequest(list.path, goodsPageBody(query, filter))
    : apiRequest(list.path, goodsConditionBody(query, filter));
}
