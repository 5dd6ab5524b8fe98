/*
 * Gives the requests of the supplier trade their types by adding them to the `ServiceContract` of
 * `@/core/api`, keyed by path. Each entry pairs the body that is sent with what the answer
 * carries, taken mostly from the rules modules, so screens and rules share one shape. It holds
 * types alone: a wrong body is caught when compiling, but an answer that differs from its type is
 * not noticed at run time.
 */
import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { CartLine, CircleGoods, CustomerPromotion, SentLine } from '@/documents/rules';
import type { AnnouncementText, SupplierAnnouncement } from './rules/announcement';
import type { appealBody, ListedAppeal, StoredAppeal } from './rules/appeal';
import type { Coupon } from './rules/coupon';
import type { BrowseRecord, CustomerSale, CustomerStock, DataCustomer } from './rules/customerData';
import type {
  CircleOrderBody,
  CircleOrderLimits,
  ListedCircleOrder,
  StoredCircleOrder,
} from './rules/orders/circleOrder';
import type {
  CircleSupplierContact,
  DirectedBalanceRow,
  DirectedDetail,
  DirectedGoodsActivity,
  MonthlyReconciliation,
  ReconciliationFundDetail,
  ReconciliationFundSummary,
} from './rules/reconciliation';
import type { AccountRelationRequest, Approval, KnownCustomer } from './rules/relationRequest';
import type {
  CircleSupplier,
  SupplierCandidate,
  SupplierExpense,
  SupplierSalesTarget,
} from './rules/supplier';

/**
 * Both keys have to be present, with null where no supplier or month is chosen. The reconciliation
 * list, fund summary, balances and goods activities share it; the fund details and the
 * confirmation name the same things `supplierCompanyId` and `reconMonth`, so a `Month` can't be
 * handed on to them as it stands.
 */
type Month = { supplierId: number | null; month: string | null };
/**
 * Pages through the details behind one directed payment. `customerOrientPaymentId` is required,
 * while supplier and month may be left out; the goods details add a `goodsId` to the same query.
 */
type DirectedQuery = Paging & {
  supplierCompanyId?: number;
  customerOrientPaymentId: number;
  reconMonth?: string;
};

/** Those of one supplier, or of all whose name contains the text. */
type CouponQuery = { condition: string } | { supplierOnlineIds: number[] };
/**
 * Reading and deleting an order both take this pair, so whoever holds only the order's id can't
 * make either call.
 */
interface OneOrder {
  supplierId: number;
  /** Of the order. */
  businessId: number;
}
/**
 * Shared by the stock and the sales of a customer, each of which adds fixed fields of its own.
 * Both customer ids are optional, so the compiler doesn't object when neither is given.
 */
interface CustomerGoodsQuery {
  customerId?: number;
  customerOnlineId?: number;
  companyId: '';
  condition: string;
  /**
   * Only the first page can be asked for, and as text, unlike the numeric page that `useResults`
   * sends. More rows come from a larger `pageSize`: 20 gives up to the first 20, 40 up to the
   * first 40.
   */
  currentPage: '1';
  pageSize: number;
}

/**
 * Used by the recommended, new, promotion and preference lists of one supplier; only the promotion
 * list accepts `promotionIds` besides.
 */
interface CatalogueQuery extends Paging {
  condition: string | null;
  /**
   * Typed as null and not optional: the key must be in the body, and no brand can be asked for.
   * The same holds for `type`, so within a supplier's list only `condition` narrows the rows.
   */
  brandId: null;
  type: null;
  supplierId: number;
}

/**
 * This adds to the existing module only because the imports above make this file a module itself;
 * without any import or export it would declare a module of that name instead.
 */
declare module '@/core/api' {
  // Merges with the interface of the same name, so other parts of the program can add their own
  // paths. A path declared twice must have the same type in both places, or compiling fails.
  interface ServiceContract {
    /** The whole body is the id of the supplier's company, as in all calls here that take a number. */
    '/category/supplier/list': Call<number, { id: number; name: string }[]>;
    '/business/circle/purchase/goods/recommend/list': Call<CatalogueQuery, PageResult<CircleGoods>>;
    '/business/circle/purchase/goods/new/list': Call<CatalogueQuery, PageResult<CircleGoods>>;
    '/business/circle/purchase/goods/promotion/list': Call<
      CatalogueQuery & { promotionIds?: number[] },
      PageResult<CircleGoods>
    >;
    '/business/circle/purchase/goods/preference/list': Call<CatalogueQuery, PageResult<CircleGoods>>;
    /** Of all suppliers unless some are named. */
    '/business/circle/purchase/goods/recommend/list/batch': Call<
      Paging & { supplierCompanyIds: number[]; condition: string },
      PageResult<CircleGoods>
    >;
    '/business/circle/purchase/promotion/list': Call<{ supplierId: number }, CustomerPromotion[]>;

    /** `saleUnitNumber` comes in basic units: see `readCartLine`. */
    '/business/cart/get/list': Call<number, CartLine[]>;
    /** The lines of all carts. */
    '/business/cart/get/list/batch': Call<Record<string, never>, CartLine[]>;
    /**
     * With an `id` it replaces that line. Whoever gets no answer reads the cart again, which tells whether the line is
     * there, so nothing is added twice.
     */
    '/business/cart/add/goods': Call<Omit<CartLine, 'stockNumber'>, { id: number }>;
    '/business/cart/add/goods/batch': Call<Omit<CartLine, 'stockNumber'>[], null>;
    '/business/cart/del/goods': Call<Pick<CartLine, 'id' | 'supplierId' | 'customerCompanyId'>, null>;
    '/business/cart/clear/all/goods': Call<number, null>;
    /** Makes an order for each marketing department that sells goods of the cart. */
    '/business/circle/purchase/cart/gen/order': Posting<number, { id: number }[]>;

    '/business/circle/supplier/list': Call<Paging & { condition: string }, PageResult<CircleSupplier>>;
    '/business/circle/supplier/query/company/for/supplier': Call<{ keyword: string }, SupplierCandidate[]>;
    '/business/circle/supplier/add': Posting<{ id: number }, null>;
    '/business/circle/supplier/announcement/list': Call<
      Paging & { supplierId: number | null; title?: string; readStatus?: number | null },
      PageResult<SupplierAnnouncement>
    >;
    '/business/circle/supplier/announcement/unread/list': Call<
      Record<string, never>,
      null,
      { list?: { supplierId: number; num?: number }[] }
    >;
    '/business/circle/supplier/announcement/detail': Call<{ id: number }, AnnouncementText>;

    /** The suppliers that take part in batch orders. */
    '/business/circle/purchase/batch/goods/suppliers': Call<
      { keyword: string | null },
      { id: number; name: string }[]
    >;
    '/business/circle/purchase/batch/goods/submit': Posting<SentLine[], null>;

    '/business/circle/sale/target/list': Call<
      Paging & { yearValue: number | null; type: null; supplierCompanyId: number | null },
      PageResult<SupplierSalesTarget>
    >;
    /** Tells which targets are confirmed now. */
    '/business/circle/sale/target/confirm': Call<{ id: number }, number[]>;
    '/business/circle/expenditure/cost/list': Call<
      Paging & {
        /**
         * The dates, the department and the status must be sent but can only be null, so expenses
         * are narrowed by type, activity name and supplier alone.
         */
        startDate: null;
        endDate: null;
        departmentId: null;
        status: null;
        type: number | null;
        activityName: string;
        /**
         * Null asks without naming a supplier, as in the sales targets, where the field is called
         * `supplierCompanyId`.
         */
        supplierId: number | null;
      },
      PageResult<SupplierExpense>
    >;

    '/business/circle/supplier/one': Call<{ supplierCompanyId?: number }, CircleSupplierContact>;
    '/business/circle/reconciliation/list': Call<
      Paging & Month & { status: null },
      PageResult<MonthlyReconciliation>
    >;
    '/business/circle/reconciliation/fund/list': Call<Month, ReconciliationFundSummary>;
    '/business/circle/reconciliation/balance/list': Call<Month, DirectedBalanceRow[]>;
    '/business/circle/reconciliation/remindgoods/list': Call<Month, DirectedGoodsActivity[]>;
    '/business/circle/reconciliation/fund/detail': Call<
      {
        /**
         * Always null, while the two dates below may hold a day or null but can't be left out.
         */
        busiType: null;
        startDate: string | null;
        endDate: string | null;
        /**
         * Optional here, unlike the `supplierId` of `Month`: it may be missing, but null is not
         * accepted.
         */
        supplierCompanyId?: number;
        reconMonth?: string;
      },
      ReconciliationFundDetail[]
    >;
    '/business/circle/reconciliation/balance/detail': Call<DirectedQuery, PageResult<DirectedDetail>>;
    '/business/circle/reconciliation/goods/detail': Call<
      DirectedQuery & { goodsId: number },
      PageResult<DirectedDetail>
    >;
    /** `approveType` 1: the figures agree, 0: they don't, for the reason given. */
    '/business/circle/reconciliation/confirm': Call<
      { approveType: 0 | 1; reason: string | null; reconMonth?: string; supplierCompanyId?: number },
      null
    >;

    '/business/circle/coupon/claim/claimed/list': Call<CouponQuery, Coupon[]>;
    '/business/circle/coupon/claim/unclaimed/list': Call<CouponQuery, Coupon[]>;
    '/business/circle/coupon/claim/coupon/get': Posting<
      { getNumber: 1; couponBatchId: number; supplierOnlineId: number },
      null
    >;

    '/promotion/supplier/list': Call<number, CustomerPromotion[]>;
    '/business/circle/supplier/orders/list': Call<
      Paging & { condition: string; status: null; supplierId: number },
      PageResult<ListedCircleOrder>
    >;
    '/business/circle/supplier/orders/detail': Call<OneOrder, StoredCircleOrder>;
    '/business/circle/supplier/orders/maxfees': Call<{ supplierId: number }, CircleOrderLimits>;
    /** Changes an order that is there already: the service makes new ones from the cart. */
    '/business/circle/supplier/orders/save': Call<CircleOrderBody, null>;
    '/business/circle/supplier/orders/del': Call<OneOrder, null>;
    '/business/circle/coupon/claim/business/usable/coupons': Call<
      { businessMoney: number; supplierOnlineIds: [number]; businessId: number },
      { claimedList?: Coupon[] }
    >;

    '/business/circle/goods/appeal/list': Call<Paging & { condition: string }, PageResult<ListedAppeal>>;
    '/business/circle/goods/appeal/detail': Call<{ id: number }, StoredAppeal>;
    '/business/circle/goods/appeal/save': Posting<ReturnType<typeof appealBody>, null>;

    '/customer/data/list': Call<
      { condition: string; currentPage: '1'; pageSize: number },
      PageResult<DataCustomer>
    >;
    '/customer/data/ware/remind/list': Call<CustomerGoodsQuery & { brandId: '' }, PageResult<CustomerStock>>;
    '/customer/data/sale/list': Call<
      CustomerGoodsQuery & { startDate: ''; endDate: '' },
      PageResult<CustomerSale>
    >;
    '/business/circle/enterprise/promotion/view/record': Call<Record<string, never>, BrowseRecord[]>;
    '/business/circle/enterprise/promotion/remind/record': Call<Record<string, never>, null>;

    '/business/circle/supplier/supplier/relate/list': Call<
      Paging & { condition: string; status: string },
      PageResult<AccountRelationRequest>
    >;
    '/business/circle/supplier/supplier/relate/refuse': Call<{ id: number }, null>;
    '/business/circle/supplier/supplier/relate/approve': Posting<
      Approval & { supplierApplyId?: number },
      null
    >;
    '/business/circle/supplier/customers': Call<{ keyword?: string }, KnownCustomer[]>;
    '/common/quotation/list': Call<Paging & { condition: string }, { id: number; name: string }[]>;
  }
}
