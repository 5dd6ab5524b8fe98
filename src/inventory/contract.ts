import type { Call, PageResult, Posting } from '@/core/api';
import type { StockLine, Warehouse } from '@/documents/rules';
import type { TransferHeader } from './rules/transfer';

type SentTransfer = TransferHeader & { items: StockLine[] };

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
    '/inventory/allocate/order/approve': Posting<SentTransfer, null>;
  }
}
