import type { Call } from '@/core/api';

/** 3 a sales document, 4 a sales return. */
interface PrintCount {
  businessType: 3 | 4;
  businessId: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/print/business/count': Call<PrintCount, null>;
  }
}
