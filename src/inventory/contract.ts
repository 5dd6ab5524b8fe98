import type { Call, PageResult, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type { StockLine, Warehouse } from '@/documents/rules';
import type { GoodsStock } from './rules/goodsStock';
import type { StockRecord } from './rules/stockRecords';
import type { TransferHeader } from './rules/transfer';

type SentTransfer = TransferHeader & { items: StockLine[] };

interface StockQuery {
  condition: string | null;
  currentPage: 1;
  pageSize: number;
  supplierIds: number[];
  warehouseIds: number[];
}

/** The stock of one goods in one place, of one production date and batch. */
export interface PlacedStock {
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
    '/inventory/allocate/order/by/goods/save': Posting<SentTransfer, null>;
    '/inventory/inbound/list': Call<MovementsQuery, PageResult<StockRecord>>;
    '/inventory/inbound/del': Call<{ id: number }, null>;
    '/inventory/inbound/detail': Call<{ id: number }, StockRecord>;
    '/inventory/outbound/list': Call<OutboundQuery, PageResult<StockRecord>>;
    '/inventory/outbound/del': Call<{ id: number }, null>;
    '/inventory/outbound/detail': Call<{ id: number }, StockRecord>;
    '/inventory/allocate/order/list': Call<MovementsQuery, PageResult<StockRecord>>;
    '/inventory/allocate/order/del': Call<{ id: number }, null>;
    '/inventory/allocate/order/detail': Call<{ id: number }, StockRecord>;
    '/inventory/info/remind/real/list': Call<StockQuery, PageResult<GoodsStock>>;
    '/inventory/info/remind/list': Call<StockQuery, PageResult<GoodsStock>>;
    /** `type` is the view: 0 real-time, 1 available. */
    '/inventory/info/remind/summarizing': Call<
      StockQuery & { type: number; warehouseAreaIds: number[] },
      { totalNum?: NumberLike; totalPrice?: NumberLike }
    >;
    '/inventory/info/batch/list': Call<{ id: number }, GoodsBatches>;
    '/inventory/allocate/order/approve': Posting<SentTransfer, null>;
  }
}
