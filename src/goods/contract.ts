import type { Call, PageResult, Posting } from '@/core/api';
import type { GeneralProduct, SentChild } from './rules/generalProduct';
import type { GoodsItem, GoodsListBody } from './rules/goodsList';
import type { CompanyGoods, GoodsImage, PriceType } from './rules/goodsTypes';

type Nothing = Record<string, never>;

declare module '@/core/api' {
  interface ServiceContract {
    '/common/price/type/list': Call<Nothing, PriceType[]>;
    '/common/units/list': Call<Nothing, { name: string }[]>;
    '/common/classification/list': Call<Nothing, { id: number; title: string }[]>;
    '/my/factory/select/list': Call<
      { pageSize: 15; kw: string | null; currentPage: 1 },
      PageResult<{ name: string }>
    >;

    /** The body is the goods' id itself. */
    '/company/goods/detail': Call<number, CompanyGoods>;
    /** Code 11: the goods is there already; `item` is its id. */
    '/company/goods/save': Posting<CompanyGoods, number | null>;
    '/business/circle/purchase/goods/copy': Call<
      { goodsId: number; supplierCompanyId: number },
      CompanyGoods
    >;
    '/business/circle/purchase/goods/img/copy': Call<
      { goodsId: number | null | undefined; companyGoodsImgVoList: GoodsImage[] },
      null
    >;

    '/company/goods/list': Call<GoodsListBody, PageResult<GoodsItem>>;
    '/company/goods/online/set': Call<{ id: number; online: 0 | 1 }, null>;
    '/company/goods/valid/set': Call<{ id: number; valid: 0 | 1 }, null>;
    '/company/goods/del': Call<[number], null>;

    '/company/general/goods/list': Call<
      { condition: string | null; currentPage: '1'; pageSize: number },
      PageResult<GeneralProduct>
    >;
    /** The body is the product's id itself. */
    '/company/general/goods/detail': Call<number, GeneralProduct[]>;
    '/company/general/goods/del': Call<[number], null>;
    '/company/general/goods/save': Posting<{ childGoodsList: SentChild[]; id: null; name: string }, null>;
  }
}
