import type { Call, PageResult } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { ChildGoods, PlatformGoods, QuotationGoods } from './goodsLists/basketGoods';
import type {
  CatalogueBody,
  GoodsConditionBody,
  GoodsListReply,
  GoodsPageBody,
} from './goodsLists/goodsListRequest';
import type { CompanyGoodsPath } from './goodsLists/goodsLists';
import type { Brand, CustomerRecord, Supplier } from './recordPickers/records';
import type { CashAccount } from './rules/amounts/money';
import type { CountedEntry } from './rules/datedRows/counting';
import type { PickingRecord } from './rules/datedRows/picking';
import type { CustomerPromotion } from './rules/promotions/promotionTypes';
import type { CustomerTerms } from './rules/sale/saleCustomer';
import type { Warehouse, Worker } from './rules/sale/saleHeader';
import type { CustomerGoodsPrice } from './rules/sale/saleLines';
import type { CircleGoods } from './rules/scanning/cartLine';
import type { Category } from './rules/selection/categoryColumn';

type GoodsListOf<Row> = PageResult<Row> | Row[];
type GoodsSearch = Omit<GoodsConditionBody, 'goodsType' | 'paging'>;
type NamedGoodsPath = '/common/company/goods/list9';
type BrandGoodsPath = '/common/company/goods/list7';
type CompanyGoodsLists = Record<
  Exclude<CompanyGoodsPath, NamedGoodsPath | BrandGoodsPath>,
  Call<GoodsPageBody, GoodsListReply>
> &
  // Also gives all goods of a brand at once.
  Record<BrandGoodsPath, Call<GoodsPageBody | { brandId: number }, GoodsListReply>> &
  // Also answers a search by name or barcode alone.
  Record<NamedGoodsPath, Call<GoodsPageBody | { kw: string }, GoodsListReply>>;

declare module '@/core/api' {
  interface ServiceContract extends CompanyGoodsLists {
    '/business/circle/purchase/query/goods/list': Call<GoodsConditionBody, GoodsListReply>;
    '/common/company/goods/list2/recommend': Call<GoodsPageBody, GoodsListReply>;
    '/business/sale/goods/new/list': Call<GoodsConditionBody, GoodsListReply>;
    '/business/sale/goods/promotion/list': Call<GoodsConditionBody, GoodsListReply>;
    '/business/sale/goods/preference/list': Call<GoodsConditionBody, GoodsListReply>;
    '/category/list': Call<Record<string, never>, Category[]>;
    '/business/circle/purchase/goods/list': Call<CatalogueBody, PageResult<CircleGoods>>;
    '/inventory/outbound/sale/ex/detail/byBarcode': Call<
      { barcode: string; businessId?: number },
      GoodsListOf<PickingRecord>
    >;
    '/inventory/my/task/doing/detail/byBarcode': Call<
      { barcode: string; id?: number },
      { items?: CountedEntry[] }
    >;
    '/company/general/goods/child/goods/select': Call<GoodsSearch, GoodsListOf<ChildGoods>>;
    '/company/goods/plat/goods/by/barcode': Call<
      (GoodsPageBody & { barcode?: string | number }) | { barcode: string },
      GoodsListOf<PlatformGoods>
    >;
    '/common/company/goods/bjd/list1': Call<
      {
        currentPage: number;
        pageSize: number;
        keyword: string | null;
        paging: 1;
        customerLevelId?: NumberLike;
        customerTypeId?: NumberLike;
      },
      PageResult<QuotationGoods>
    >;
    '/company/brand/query/list': Call<{ brandName: string | null; [filter: string]: unknown }, Brand[]>;
    '/common/company/brand/list': Call<{ kw: string | null; [filter: string]: unknown }, Brand[]>;
    '/common/supplier/list': Call<{ keyword?: string | null; [filter: string]: unknown }, Supplier[]>;
    '/certificates/ask/cert/supplier/list': Call<
      { kw: string | null; currentPage: number; pageSize: number; [filter: string]: unknown },
      PageResult<Supplier>
    >;
    '/certificates/company/cert/other/company/list': Call<Record<string, never>, Supplier[]>;
    '/common/company/worker/data/auth/list': Call<{ jobTitleType: number; keyword?: string }, Worker[]>;
    /** Choices of the filters of lists. */
    '/customer/target/customer/list': Call<{ keyword?: string }, { customerId: number; name?: string }[]>;
    '/common/company/goods/list15': Call<{ condition?: string }, { id: number; name?: string }[]>;
    '/customer/promotion/list': Call<{ customerId: number }, CustomerPromotion[]>;
    '/customer/name/list': Call<{ keyword?: string | null; [filter: string]: unknown }, CustomerRecord[]>;
    '/common/customer/get/one': Call<{ id: number }, CustomerTerms>;
    '/business/sale/customer/info': Call<{ customerId: number; goodsIdList: number[] }, CustomerGoodsPrice[]>;
    '/inventory/outbound/sale/ex/date': Call<
      { type: number; subType?: number; busiExTimes: { businessId: number; exTime: string }[] },
      null
    >;
    '/common/warehouse/list': Call<Record<string, never>, Warehouse[]>;
    '/common/company/worker/list/by/jobtitle/type': Call<
      { jobTitleType: number; keyword?: string },
      Worker[]
    >;
    '/company/cash/account/list': Call<
      { condition?: string; currentPage: number; pageSize: number },
      PageResult<CashAccount>
    >;
  }
}
