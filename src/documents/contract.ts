import type { Call } from '@/core/api';
import type { GoodsConditionBody, GoodsListReply, GoodsPageBody } from './goodsLists/goodsListRequest';
import type { CompanyGoodsPath } from './goodsLists/goodsLists';
import type { CustomerPromotion } from './rules';
import type { Category } from './rules/categories/categoryColumn';

type CompanyGoodsLists = Record<CompanyGoodsPath, Call<GoodsPageBody, GoodsListReply>>;

declare module '@/core/api' {
  interface ServiceContract extends CompanyGoodsLists {
    '/business/circle/purchase/query/goods/list': Call<GoodsConditionBody, GoodsListReply>;
    '/common/company/goods/list2/recommend': Call<GoodsPageBody, GoodsListReply>;
    '/business/sale/goods/new/list': Call<GoodsConditionBody, GoodsListReply>;
    '/business/sale/goods/promotion/list': Call<GoodsConditionBody, GoodsListReply>;
    '/business/sale/goods/preference/list': Call<GoodsConditionBody, GoodsListReply>;
    '/category/list': Call<Record<string, never>, Category[]>;
    '/customer/promotion/list': Call<{ customerId: number }, CustomerPromotion[]>;
  }
}
