import type { Call, PageResult, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { FilterValue } from '@/core/pickers';
import type { NewSalesOrder, StoredSale } from '@/documents/rules';
import type { CustomerHistoryDocument, CustomerLineHistoryRow } from './rules/customerHistory';
import type { ChangedSalesOrder } from './rules/editOrder';
import type { SalesOrderListRow, SalesOrderPrintRecord } from './rules/storedOrder';

export interface SalesOrdersQuery {
  customerId: '';
  criteria: string;
  status: FilterValue[];
  workerIds: FilterValue[];
  currentPage: 1;
  pageSize: number;
  startDate: FilterValue | null;
  endDate: FilterValue | null;
  /** Only from users who may see the whole company, where documents carry a sales department. */
  departIds?: FilterValue[];
}

interface SalesOrderListSums {
  totalNumber: NumberLike;
  totalAmount: NumberLike;
}

interface CustomerDocumentsQuery {
  customerId: number;
  criteria: string;
  currentPage: 1;
  pageSize: number;
}

interface CustomerLinesQuery {
  customerIds: number[];
  goodsIds: number[];
  currentPage: 1;
  pageSize: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/app/sale/save': Posting<NewSalesOrder, null>;
    '/business/sale/save': Posting<ChangedSalesOrder, null>;
    '/business/sale/list': Call<SalesOrdersQuery, PageResult<SalesOrderListRow>>;
    '/business/sale/list/sum': Call<SalesOrdersQuery, SalesOrderListSums>;
    '/business/sale/del': Call<{ businessId: number }, null>;
    '/app/sale/print': Call<{ id: number }, SalesOrderPrintRecord>;
    '/visiting/history/business': Call<CustomerDocumentsQuery, PageResult<CustomerHistoryDocument>>;
    '/data/io/sale/item/history': Call<CustomerLinesQuery, PageResult<CustomerLineHistoryRow>>;
    '/business/sale/detail': Call<{ businessId: number }, StoredSale>;
  }
}
