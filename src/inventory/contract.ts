import type { Call, PageResult, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { StockLine, Warehouse } from '@/documents/rules';
import type { GoodsStock } from './rules/goodsStock';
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

export interface InboundRow {
  id: number;
  code?: string;
  merchantName?: string;
  createdTime?: string;
  totalNumber?: number;
  status?: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/warehouse/access/list': Call<Record<string, never>, Warehouse[]>;
    '/inventory/allocate/order/by/goods/save': Posting<SentTransfer, null>;
    '/inventory/inbound/list': Call<
      { condition: string; currentPage: 1; pageSize: number },
      PageResult<InboundRow>
    >;
    '/inventory/inbound/del': Call<{ id: number }, null>;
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
