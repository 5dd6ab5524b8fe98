import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { FilterValue } from '@/core/pickers';
import type { CashAccount } from '@/documents/rules';
import type { OpenDocument, PaymentDocument } from './rules/paymentDocument';
import type { PaymentBody } from './rules/paymentEntry';
import type { ReconcilableDocument } from './rules/statement';

/** Receipts have type 0, payments type 1. */
interface PaymentsQuery extends Paging {
  condition?: string;
  startDate?: FilterValue;
  endDate?: FilterValue;
  workerIds?: FilterValue[];
  cashAccountId?: FilterValue;
  status?: FilterValue | readonly number[];
  type?: number;
}

/** What a picker asks with; the screen that opened it adds whose documents it wants. */
interface Narrowed {
  currentPage: 1;
  pageSize: number;
  [filter: string]: unknown;
}
type OpenQuery = Narrowed & { keyword: string | null; queryType?: FilterValue };
type ReconcilableQuery = Narrowed & { condition: string | null; type?: FilterValue };

declare module '@/core/api' {
  interface ServiceContract {
    '/payment/business/receipt/list': Call<OpenQuery & { type: 0 }, PageResult<OpenDocument>>;
    '/payment/business/pay/list': Call<OpenQuery & { type: 1 }, PageResult<OpenDocument>>;
    '/business/reconciliation/business/list': Call<ReconcilableQuery, PageResult<ReconcilableDocument>>;
    '/purchase/business/reconciliation/business/list': Call<
      ReconcilableQuery,
      PageResult<ReconcilableDocument>
    >;
    '/payment/list': Call<PaymentsQuery, PageResult<PaymentDocument>>;
    '/payment/detail': Call<{ id: number }, PaymentDocument>;
    '/payment/del': Call<{ id: number }, null>;
    '/payment/save': Posting<PaymentBody, null>;
    /** Saves and audits in one. */
    '/payment/check': Posting<PaymentBody, null>;
    /** All accounts; `/company/cash/account/list` gives them page by page. */
    '/common/company/cash/account/list': Call<Record<string, never>, CashAccount[]>;
  }
}
