import type { Call, PageResult, Posting } from '@/core/api';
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

declare module '@/core/api' {
  interface ServiceContract {
    '/payment/business/receipt/list': Call<
      { merchantId?: number; keyword: string | null; currentPage: 1; pageSize: number; type: 0 },
      PageResult<OpenDocument>
    >;
    '/payment/save': Posting<Receipt['header'] & { type: 0; status: number }, null>;
  }
}
