import type { Call, PageResult } from '@/core/api';
import type { GoodsConditionBody, GoodsListReply, GoodsPageBody } from './goodsLists/goodsListRequest';
import type { CompanyGoodsPath } from './goodsLists/goodsLists';
import type { CustomerPromotion } from './rules';
import type { Category } from './rules/categories/categoryColumn';
import type { CartLine } from './rules/scanning/cartLine';
import type { CountedEntry } from './rules/scanning/counting';
import type { PickingRecord } from './rules/scanning/picking';

type CompanyGoodsLists = Record<CompanyGoodsPath, Call<GoodsPageBody, GoodsListReply>>;

declare module '@/core/api' {
  interface ServiceContract extends CompanyGoodsLists {
    '/business/circle/purchase/query/goods/list': Call<GoodsConditionBody, GoodsListReply>;
    '/common/company/goods/list2/recommend': Call<GoodsPageBody, GoodsListReply>;
    '/business/sale/goods/new/list': Call<GoodsConditionBody, GoodsListReply>;
    '/business/sale/goods/promotion/list': Call<GoodsConditionBody, GoodsListReply>;
    '/business/sale/goods/preference/list': Call<GoodsConditionBody, GoodsListReply>;
    '/category/list': Call<Record<string, never>, Category[]>;
    '/business/circle/purchase/goods/list': Call<GoodsConditionBody, PageResult<CartLine>>;
    '/inventory/outbound/sale/ex/detail/byBarcode': Call<
      { barcode: string; businessId?: number },
      { list: PickingRecord[] } | PickingRecord[]
    >;
    '/inventory/my/task/doing/detail/byBarcode': Call<
      { barcode: string; id?: number },
      { items: CountedEntry[] }
    >;
    '/customer/promotion/list': Call<{ customerId: number }, CustomerPromotion[]>;
  }
}
