import type { Call, PageResult, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type {
  CountQuery,
  FreeLine,
  GoodsLine,
  SentCounts,
  StockTakingTask,
  TaskLine,
  Warehouse,
} from '@/documents/rules';
import type { movementBody, transferBody } from './rules/entry/stockBody';
import type { StoredStock } from './rules/entry/stockDocument';
import type { GoodsStock } from './rules/goodsStock';
import type { PendingOutboundDocument, PickingGoods } from './rules/picking/pickingGoods';
import type { StockRecord } from './rules/stockRecords';
import type { StockTake, StockTakeDetail, takeBody } from './rules/taking/stockTake';
import type { StockTakingUnit, unitBody } from './rules/taking/unit';

type SavedTransfer = Posting<ReturnType<typeof transferBody>, null>;
type SavedMovement = Posting<ReturnType<typeof movementBody>, null>;

/** A sales document whose goods a transfer may copy. */
export interface SoldDocument {
  id: number;
  code?: string;
  merchantName?: string;
  customerName?: string;
  companyWorker?: string;
  totalNumber?: NumberLike;
  totalAmount?: NumberLike;
  createdTime?: string;
  warehouseId?: number;
}

interface StockQuery {
  condition: string | null;
  currentPage: 1;
  pageSize: number;
  supplierIds: number[];
  warehouseIds: number[];
}

/** The stock of one goods in one place, of one production date and batch. */
interface PlacedStock {
  warehouseName?: string;
  warehouseAreaName?: string;
  produceDate?: string;
  baseUnit?: string;
  baseNumber?: NumberLike;
  numberStr?: string;
  batchReportUrl?: string;
}

export interface GoodsBatches {
  name?: string;
  brandName?: string;
  barcode?: string;
  packNorms?: string;
  items?: PlacedStock[];
}

interface MovementsQuery {
  condition: string;
  currentPage: 1;
  pageSize: number;
}

interface OutboundQuery extends MovementsQuery {
  startDate: FilterValue | null;
  endDate: FilterValue | null;
  /** A sub-type. */
  outboundType?: FilterValue;
  warehouseId?: FilterValue;
  workerIds: FilterValue[];
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/warehouse/access/list': Call<Record<string, never>, Warehouse[]>;
    '/common/inventory/info/exPerson/list': Call<Record<string, never>, { id: number; name: string }[]>;
    '/inventory/allocate/order/detail': Call<{ id: number }, StoredStock>;
    '/inventory/allocate/order/sale/list': Call<{ warehouseId?: number }, PageResult<SoldDocument>>;
    '/inventory/allocate/order/sale/goods/list': Call<
      { warehouseId?: number; businessIds: [number] },
      GoodsLine[]
    >;
    '/inventory/allocate/order/by/goods/save': SavedTransfer;
    '/inventory/allocate/order/approve': SavedTransfer;
    '/inventory/outbound/detail': Call<{ id: number }, StoredStock>;
    '/inventory/outbound/save': SavedMovement;
    '/inventory/outbound/approve': SavedMovement;
    '/inventory/inbound/detail': Call<{ id: number }, StoredStock>;
    '/inventory/inbound/save': SavedMovement;
    '/inventory/inbound/approve': SavedMovement;
    '/inventory/inbound/list': Call<MovementsQuery, PageResult<StockRecord>>;
    '/inventory/inbound/del': Call<{ id: number }, null>;
    '/inventory/outbound/list': Call<OutboundQuery, PageResult<StockRecord>>;
    '/inventory/outbound/del': Call<{ id: number }, null>;
    '/inventory/allocate/order/list': Call<MovementsQuery, PageResult<StockRecord>>;
    '/inventory/allocate/order/del': Call<{ id: number }, null>;
    '/inventory/info/remind/real/list': Call<StockQuery, PageResult<GoodsStock>>;
    '/inventory/info/remind/list': Call<StockQuery, PageResult<GoodsStock>>;
    /** `type` is the view: 0 real-time, 1 available. */
    '/inventory/info/remind/summarizing': Call<
      StockQuery & { type: number; warehouseAreaIds: number[] },
      { totalNum?: NumberLike; totalPrice?: NumberLike }
    >;
    '/inventory/unit/list': Call<MovementsQuery & { warehouseId: '' }, StockTakingUnit[]>;
    '/inventory/unit/fortask/list': Call<MovementsQuery & { warehouseId: string }, StockTakingUnit[]>;
    '/inventory/unit/detail': Call<{ id: number }, StockTakingUnit>;
    '/inventory/unit/save': Posting<ReturnType<typeof unitBody>, null>;
    '/inventory/unit/del': Call<{ id: number }, null>;
    '/inventory/take/stock/list': Call<
      MovementsQuery & Record<'startDate' | 'endDate' | 'warehouseId', ''> & { inventoryType?: FilterValue },
      PageResult<StockTake>
    >;
    /** Takes the bare id. */
    '/inventory/take/stock/task/detail': Call<number, StockTakeDetail>;
    '/inventory/take/stock/save': Posting<ReturnType<typeof takeBody>, null>;
    '/inventory/take/stock/del': Call<[id: number], null>;
    '/inventory/my/task/list': Call<
      Record<'warehouseId' | 'startDate' | 'endDate', null> & {
        currentPage: 1;
        pageSize: number;
        status?: FilterValue;
        inventoryType?: FilterValue;
      },
      PageResult<StockTakingTask>
    >;
    '/inventory/my/task/doing/detail': Call<CountQuery, { items?: TaskLine[]; total: number }>;
    '/inventory/my/task/doing/detail2': Call<
      CountQuery,
      { items?: FreeLine[]; total: number; inventoryId: number; status: number }
    >;
    /** Of the goods of a task. May ask with code 11 before a task ends. */
    '/inventory/my/task/save': Posting<SentCounts & { confirmSubmit?: 0 | 1 }, null>;
    /** A free count, whose counts of this pass are replaced by the items. */
    '/inventory/my/task/save2': Posting<SentCounts & { inventoryId: number }, null>;
    /** Without a total. */
    '/inventory/outbound/sale/ex/list': Call<
      MovementsQuery & { workerIds: FilterValue[] },
      PendingOutboundDocument[]
    >;
    '/inventory/outbound/sale/ex/goods/list': Call<{ businessId: number }, PickingGoods[]>;
    '/inventory/outbound/sale/ex/goods/check/out': Posting<PickingGoods, null>;
    /** The last goods of the document: it leaves the warehouse. */
    '/inventory/outbound/sale/ex/goods/check/out/save': Posting<PickingGoods, null>;
    '/inventory/info/batch/list': Call<{ id: number }, GoodsBatches>;
  }
}
