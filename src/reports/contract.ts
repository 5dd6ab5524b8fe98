import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { BrandDailyRow, GoodsDailyRow, WorkerDailyRow } from './rules/dailyReport';
import type { ProductHeatSpotItem } from './rules/heat/heatMap';

type Ids = readonly NumberLike[];

/** What a report is about; a list that is absent was never chosen from. */
interface Asked extends Paging {
  startDate?: NumberLike;
  endDate?: NumberLike;
  /** Only of companies with sales departments, for users who see all data. */
  departIds?: Ids;
}

type Sorting = readonly { column: string; sort: number }[];

/** One line of a document. */
export interface LineReportRow {
  workerName?: string;
  goodsName?: string;
  totalNumber?: NumberLike;
  price?: NumberLike;
  unit?: string;
  businessCode?: string;
  auditTime?: string;
  /** Of transfers: where the goods left, and where they went. */
  warehouseName1?: string;
  warehouseName?: string;
}

export interface LineReportSums {
  sumNumber?: NumberLike;
  sumMoney?: NumberLike;
}

export interface LineReportQuery extends Asked {
  customerIds: Ids;
  workerIds?: Ids;
  goodsIds: Ids;
  /** Of transfers: out of which, and into which. */
  warehouseId1s?: Ids;
  warehouseIds?: Ids;
  type: 0;
  sortList: Sorting;
}

export interface CustomerBillingSummary {
  orderTimes?: NumberLike;
  saleMoney?: NumberLike;
  customerOnceSaleMoney?: NumberLike;
}

export interface CustomerBillingRow extends CustomerBillingSummary {
  customerName?: string;
  workerName?: string;
  intervalDays?: NumberLike;
}

export interface CustomerBillingQuery extends Asked {
  customerId: Ids;
  workerId?: Ids;
  sortList: Sorting;
}

export interface StockHistoryRow {
  goodsName?: string;
  brandName?: string;
  /** 1 purchase receipt, 2 purchase return, 5 sale, 6 sales return. */
  type?: number;
  typeName?: string;
  barcode?: string;
  packNorms?: string;
  totalNumber?: NumberLike;
  unit?: string;
  produceDate?: string;
  days?: number;
  productionPlace?: string;
  auditTime?: string;
  otherPartner?: string;
  workerName?: string;
  businessCode?: string;
  businessId: number;
}

/** Of one goods: what the last stock-taking found, and what came and went since. */
export interface StockHistorySumRow {
  goodsId: number;
  goodsName?: string;
  createdTime?: string;
  inNumber?: NumberLike;
  outNumber?: NumberLike;
  sumFinalNum?: NumberLike;
}

interface StockHistoryQuery extends Omit<Asked, 'pageSize' | 'departIds'> {
  goodsIds: Ids;
  warehouseId: NumberLike;
  sortList: Sorting;
}

interface Debt {
  workerName?: string;
  debt?: NumberLike;
  earliestDebtTime?: string;
  /** When the service last added it up. */
  lastUpdateTime?: string;
}

export interface WorkerDebtSummary extends Debt {
  customerNum?: NumberLike;
}

export interface CustomerDebtSummary extends Debt {
  customerId: number;
  customerName?: string;
  workerId: number;
}

export interface DebtDocument {
  code?: string;
  debt?: NumberLike;
  createdTime?: string;
}

interface DebtQuery extends Paging {
  /** Null or absent until salesmen could be chosen. */
  workerId?: Ids | null;
  sortList: Sorting;
}

/** Names or brands that are looked for. */
interface Condition {
  condition: string;
}

export interface FlowGoods {
  id: number;
  goodsName?: string;
  barcode?: string;
  brandName?: string;
  packNorms?: string;
  unit?: string;
  arrivePrice?: NumberLike;
  /** `proportion`: the salesman's share in percent. */
  items?: { id: number; proportion?: NumberLike }[];
}

export interface FlowGoodsStatsRow {
  workerId: number;
  workerName?: string;
  /** In the statistics by customer. */
  customerId?: number;
  customerName?: string;
  saleAmount?: number;
  settleAmount?: NumberLike;
  takesAmount?: NumberLike;
}

export interface FlowGoodsStats {
  pageInfo?: PageResult<FlowGoodsStatsRow>;
  sumSaleAmount?: NumberLike;
  sumSettleAmount?: NumberLike;
  sumTakesAmount?: NumberLike;
  /** Days whose documents changed after they were added up. */
  recountDates?: string[];
}

interface FlowGoodsQuery extends Asked {
  customerIdList: Ids;
  workerIdList?: Ids;
}

export interface FlowGoodsSaleRecord {
  goodsName?: string;
  merchantName?: string;
  businessCode?: string;
  createdTime?: string;
  saleAmount?: number;
  settleAmount?: NumberLike;
  financialTime?: string;
  proportion?: NumberLike;
  takesAmount?: NumberLike;
}

export interface DailyReport {
  totalSale?: NumberLike;
  totalReturn?: NumberLike;
  totalGrossProfit?: NumberLike;
  stockMoney?: NumberLike;
  requiredDutyNumber?: NumberLike;
  actualDutyNumber?: NumberLike;
  workerDailyList?: WorkerDailyRow[];
  brandSales?: BrandDailyRow[];
  goodsSales?: GoodsDailyRow[];
}

/** One goods, and where and when its sales were added up. */
export interface ProductHeatSpot {
  goodsId: number;
  goodsName?: string;
  packNorms?: string;
  barcode?: string;
  unit?: string;
  spotId?: number;
  /** Goods without a heat spot have no days. */
  startTime?: string;
  endTime?: string;
  totalNumber?: number;
  /** 0 the company's sales, 1 uploaded. */
  sourceFrom?: number;
  districtLevel?: number;
  districtName?: string;
  /** 0 is the whole country. */
  districtCode?: number;
}

export interface CustomerDebtDrillRow {
  customerName?: string;
  customerTypeName?: string;
  customerLevelName?: string;
  contactor?: string;
  phone?: string;
  requiredMoney?: NumberLike;
  totalDebt?: NumberLike;
}

export interface UnvisitedStoreRow {
  customerName?: string;
  address?: string;
  contactor?: string;
  phone?: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/data/io/sale/outbound/list': Call<LineReportQuery, PageResult<LineReportRow>>;
    '/data/io/sale/outbound/list/sum': Call<LineReportQuery, LineReportSums>;
    '/data/io/sale/back/list': Call<LineReportQuery, PageResult<LineReportRow>>;
    '/data/io/sale/back/list/sum': Call<LineReportQuery, LineReportSums>;
    '/data/io/sale/adjust/list': Call<LineReportQuery, PageResult<LineReportRow>>;
    '/data/io/sale/adjust/list/sum': Call<LineReportQuery, LineReportSums>;
    '/data/io/allocation/list': Call<LineReportQuery, PageResult<LineReportRow>>;
    '/data/io/allocation/list/sum': Call<LineReportQuery, LineReportSums>;

    '/data/io/customer/sale/order/list': Call<CustomerBillingQuery, PageResult<CustomerBillingRow>>;
    '/data/io/customer/sale/order/summarizing': Call<CustomerBillingQuery, CustomerBillingSummary>;

    /** The page size travels as text. */
    '/data/io/inventory/history/list': Call<
      StockHistoryQuery & { pageSize: string },
      PageResult<StockHistoryRow>
    >;
    '/data/io/inventory/history/list/sum': Call<
      StockHistoryQuery & { pageSize: number },
      StockHistorySumRow[]
    >;

    '/data/io/customer/debt/by/worker/list': Call<DebtQuery, PageResult<WorkerDebtSummary>>;
    '/data/io/customer/debt/by/worker/summarizing': Call<DebtQuery, number>;
    '/data/io/customer/debt/by/customer/list': Call<DebtQuery & Condition, PageResult<CustomerDebtSummary>>;
    '/data/io/customer/debt/by/customer/summarizing': Call<DebtQuery & Condition, number>;
    '/data/io/customer/debt/item/list': Call<
      Paging & { customerId?: number; workerId?: number; sortList: Sorting },
      PageResult<DebtDocument>
    >;

    '/flow/goods/list': Call<Paging & Condition & { departIds?: Ids }, PageResult<FlowGoods>>;
    '/flow/goods/get/rule': Call<Record<string, never>, { overdueDays?: NumberLike }>;
    '/data/io/flow/goods/worker': Call<FlowGoodsQuery, FlowGoodsStats>;
    '/data/io/flow/goods/customer': Call<FlowGoodsQuery, FlowGoodsStats>;
    '/data/io/flow/goods/detail': Call<
      Asked & { workerId?: number; customerId?: number },
      PageResult<FlowGoodsSaleRecord>
    >;

    /** `sort`: 0 ascending, 1 descending by the column; both null without an order. */
    '/data/io/business/daily/report': Call<
      { column: string | null; queryDate: string; sort: 0 | 1 | null; departIds?: Ids },
      DailyReport
    >;

    '/product/hot/spot/list': Call<
      Paging & {
        brand: null;
        kw: string;
        categoryId?: NumberLike;
        supplierId?: NumberLike;
        valid?: NumberLike;
        online?: NumberLike;
      },
      PageResult<ProductHeatSpot>
    >;
    '/product/hot/spot/circle/list': Call<
      Paging & { kw: string; supplierOnlineId?: number },
      PageResult<ProductHeatSpot>
    >;
    '/product/hot/spot/generate/automatic': Posting<
      { code?: string; startTime: string; endTime: string; goodsId?: number },
      null
    >;
    /** The body is the heat spot's id. */
    '/product/hot/spot/generate/reset': Call<NumberLike, null>;
    '/product/hot/spot/item/list': Call<NumberLike, ProductHeatSpotItem[]>;
    '/product/hot/spot/item/circle/list': Call<
      { supplierOnlineId: number; spotId?: number },
      ProductHeatSpotItem[]
    >;

    '/excitation/statistic/customer/debt/data/permission/list': Call<
      Paging & Condition,
      PageResult<CustomerDebtDrillRow>
    >;
    '/excitation/statistic/no/visit/data/permission/list': Call<
      Paging & Condition,
      PageResult<UnvisitedStoreRow>
    >;
  }
}
