import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { Receipt } from './rules/receipt';

/** A business document as the picker of the money entries lists it. */
export interface OpenDocument {
  id: number;
  code: string;
  type: number;
  subType: number;
  merchantName: string;
  totalAmount: number;
  subCost?: number;
}

interface PaymentsQuery extends Paging {
  condition?: string;
  status?: number | readonly number[];
  /** 0 receipts, 1 payments. */
  type?: number;
}

interface PaymentRow {
  id: number;
  code?: string;
  partnerName?: string;
  paidMoney?: number;
  createdTime?: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/payment/business/receipt/list': Call<
      { merchantId?: number; keyword: string | null; currentPage: 1; pageSize: number; type: 0 },
      PageResult<OpenDocument>
    >;
    '/payment/list': Call<PaymentsQuery, PageResult<PaymentRow>>;
    '/payment/save': Posting<Receipt['header'] & { type: 0; status: number }, null>;
  }
}
