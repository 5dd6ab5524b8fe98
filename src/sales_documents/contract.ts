import type { Call, Posting } from '@/core/api';
import type { SaleHeader, SaleLine } from '@/documents/rules';

interface Returned {
  saleBusinessItemVoList: SaleLine[];
}

declare module '@/core/api' {
  interface ServiceContract {
    '/business/sale/back/check': Call<Returned, number[]>;
    '/business/sale/back/save': Posting<SaleHeader & Returned & { status: 0 | 4 }, number[]>;
  }
}
