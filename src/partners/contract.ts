import type { Call } from '@/core/api';
import type { CustomerRecord } from '@/documents';

declare module '@/core/api' {
  interface ServiceContract {
    '/customer/detail': Call<{ customerId: number }, CustomerRecord>;
  }
}
