import type { Call } from '@/core/api';
import type { StoredSalesOrder } from './rules/editDraft';
import type { ChangedSalesOrder } from './rules/editOrder';
import type { NewSalesOrder } from './rules/entryOrder';

declare module '@/core/api' {
  interface ServiceContract {
    '/app/sale/save': Call<NewSalesOrder, unknown>;
    '/business/sale/save': Call<ChangedSalesOrder, unknown>;
    '/business/sale/detail': Call<{ businessId: number }, StoredSalesOrder>;
  }
}
