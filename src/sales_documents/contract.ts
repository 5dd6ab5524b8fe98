import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type { UnboughtGoods, WireLine } from '@/documents/rules';
import type { SalesAdjustmentBody } from './rules/adjustment/adjustmentBody';
import type { SalesAdjustment } from './rules/adjustment/salesAdjustment';
import type { CustomerTarget } from './rules/customerTarget';
import type { SentOutbound } from './rules/outbound/outboundBody';
import type { SalesOutboundListRow } from './rules/outbound/outboundRow';
import type { SalesOutbound } from './rules/outbound/salesOutbound';
import type { DocumentPickup, PickupBody, PickupDocumentRow } from './rules/pickup/documentPickup';
import type { PromotionDetail, PromotionSummary } from './rules/promotion';
import type { Quotation, StoredQuotationItem } from './rules/quotation/quotation';
import type { QuotationBody } from './rules/quotation/quotationBody';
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

interface SalesReturnsQuery extends Paging {
  criteria?: string;
  workerIds?: FilterValue[];
  warehouseIds?: FilterValue[];
  customerIds?: FilterValue[];
  goodsIds?: FilterValue[];
  departIds?: FilterValue[];
}

interface SalesAdjustmentsQuery extends Paging {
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

/** Only the text is searched for. */
interface CustomerTargetsQuery {
  condition: string;
  currentPage: '1';
  customerLevelId: '';
  customerTypeId: '';
  departId: '';
  type: '';
  pageSize: number;
}

interface PickupsQuery extends Paging {
  startDate: '';
  endDate: '';
  condition: string;
  status: null;
}

interface PickupDocumentsQuery extends Paging {
  startDate: FilterValue | null;
  endDate: FilterValue | null;
  condition: string;
  workerIds: FilterValue[];
  customerIds: FilterValue[];
}

interface PromotionsQuery extends Paging {
  condition: string;
  startDate: null;
  endDate: null;
  status: null;
  type: null;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/inventory/outbound/sale/list': Call<
      PendingQuery | SalesOutboundsQuery,
      PageResult<SalesOutboundListRow>
    >;
    '/inventory/outbound/sale/detail': Call<{ id: number }, SalesOutbound>;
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

    '/quotation/list': Call<Paging & { condition: string }, PageResult<Quotation & { id: number }>>;
    /** The bare id of the quotation. */
    '/quotation/detail': Call<number, Quotation>;
    '/quotation/item/list': Call<Paging & { id: number }, PageResult<StoredQuotationItem>>;
    '/quotation/save': Posting<QuotationBody, null>;
    '/quotation/del': Call<[number], null>;
    /** The types of customers have number 2. */
    '/common/company/cus/type/list': Call<{ type: 2 }, { id: number; name: string }[]>;

    '/customer/target/list': Call<CustomerTargetsQuery, PageResult<CustomerTarget>>;
    '/customer/target/del': Call<[number], null>;

    '/worker/business/list': Call<PickupsQuery, PageResult<DocumentPickup & { id: number }>>;
    /** The documents that can be taken out. */
    '/worker/business/busi/list': Call<PickupDocumentsQuery, PageResult<PickupDocumentRow>>;
    '/worker/business/batch/save': Posting<PickupBody[], null>;

    '/promotion/list': Call<PromotionsQuery, PageResult<PromotionSummary>>;
    '/promotion/detail': Call<{ id: number }, PromotionDetail>;
  }
}
