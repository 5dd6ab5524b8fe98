import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { SaleHeader, SaleLine } from '@/documents/rules';
import type { Tickets } from '@/printing';
import type { SentOutbound } from './rules/outbound/outboundBody';
import type { StoredOutbound } from './rules/outbound/storedOutbound';

interface Returned {
  saleBusinessItemVoList: SaleLine[];
}

interface DocumentsQuery extends Paging {
  criteria?: string;
  status?: number | readonly number[];
  type?: number;
}

interface DocumentRow {
  id: number;
  code?: string;
  merchantName?: string;
  createdTime?: string;
}

/** A sales order with its out-bound document, which an order on its way may still lack. */
interface OutboundRow extends DocumentRow {
  outboundId?: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/inventory/outbound/sale/list': Call<DocumentsQuery, PageResult<OutboundRow>>;
    '/inventory/outbound/sale/detail': Call<{ id: number }, StoredOutbound>;
    '/inventory/outbound/sale/save': Posting<SentOutbound, null>;
    '/inventory/outbound/sale/approve': Posting<SentOutbound, null>;
    /** The bare id of the document. */
    '/inventory/outbound/sale/del': Call<number, null>;
    '/business/sale/back/list': Call<DocumentsQuery, PageResult<DocumentRow>>;
    '/business/sale/back/detail': Call<{ businessId: number }, Parameters<Tickets['printSaleReturn']>[0]>;
    '/business/sale/back/del': Call<{ businessId: number }, null>;
    '/business/sale/back/check': Call<Returned, number[]>;
    '/business/sale/back/save': Posting<SaleHeader & Returned & { status: 0 | 4 }, number[]>;
  }
}
