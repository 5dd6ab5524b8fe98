import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type { UnboughtGoods, WireLine } from '@/documents/rules';
import type { SalesAdjustmentBody } from './rules/adjustment/adjustmentBody';
import type { SalesAdjustment } from './rules/adjustment/salesAdjustment';
import type { SentOutbound } from './rules/outbound/outboundBody';
import type { SalesOutboundListRow } from './rules/outbound/outboundRow';
import type { StoredOutbound } from './rules/outbound/storedOutbound';
import type { SalesReturnBody } from './rules/return/returnBody';
import type { SalesReturn } from './rules/return/salesReturn';

/** What waits for its audit. */
interface PendingQuery extends Paging {
  criteria?: string;
  status?: number | readonly number[];
  type?: number;
}

export interface SalesOutboundsQuery {
  criteria: string;
  type?: FilterValue;
  /** Sent as texts. */
  status: FilterValue[];
  financialStatus: FilterValue[];
  customerIds: FilterValue[];
  workerIds: FilterValue[];
  goodsIds: FilterValue[];
  warehouseId: FilterValue[];
  startDate?: FilterValue;
  endDate?: FilterValue;
  departIds?: FilterValue[];
  currentPage: 1;
  pageSize: number;
}

export interface SalesReturnsQuery extends Paging {
  criteria?: string;
  workerIds?: FilterValue[];
  warehouseIds?: FilterValue[];
  customerIds?: FilterValue[];
  goodsIds?: FilterValue[];
  departIds?: FilterValue[];
}

export interface SalesAdjustmentsQuery extends Paging {
  criteria?: string;
  workerIds?: FilterValue[];
  status?: FilterValue[];
  departIds?: FilterValue[];
}

export interface SalesAdjustmentRow extends SalesAdjustment {
  id: number;
  /** What the goods cost at the prices before and now. */
  originalAmount?: NumberLike;
  presentAmount?: NumberLike;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/inventory/outbound/sale/list': Call<
      PendingQuery | SalesOutboundsQuery,
      PageResult<SalesOutboundListRow>
    >;
    '/inventory/outbound/sale/detail': Call<{ id: number }, StoredOutbound>;
    '/inventory/outbound/sale/save': Posting<SentOutbound, null>;
    '/inventory/outbound/sale/approve': Posting<SentOutbound, null>;
    /** The bare id of the document. */
    '/inventory/outbound/sale/del': Call<number, null>;
    '/business/sale/back/list': Call<SalesReturnsQuery, PageResult<SalesReturn & { id: number }>>;
    '/business/sale/back/detail': Call<{ businessId: number }, SalesReturn>;
    '/business/sale/back/del': Call<{ businessId: number }, null>;
    /** Code 4 names the goods of which no purchase was found. */
    '/business/sale/back/save/pre/check': Call<WireLine[], UnboughtGoods>;
    '/business/sale/back/save': Posting<SalesReturnBody, null>;
    /** Stores and audits. */
    '/business/sale/back/one/check': Posting<SalesReturnBody, null>;
    '/business/sale/adjust/list': Call<SalesAdjustmentsQuery, PageResult<SalesAdjustmentRow>>;
    '/business/sale/adjust/detail': Call<{ businessId: number }, SalesAdjustment>;
    '/business/sale/adjust/del': Call<{ businessId: number }, null>;
    '/business/sale/adjust/save': Posting<SalesAdjustmentBody, null>;
    /** Stores and audits. */
    '/business/sale/adjust/approve': Posting<SalesAdjustmentBody, null>;
    /** The bare id of the document. */
    '/business/sale/adjust/approve/cancel': Call<number, null>;
  }
}
