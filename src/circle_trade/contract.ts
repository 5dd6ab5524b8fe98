import type { Call, PageResult, Paging } from '@/core/api';

interface SupplierAnnouncement {
  id: number;
  title: string;
  startDate: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/business/circle/supplier/announcement/list': Call<
      Paging & { supplierId: number | null; readStatus?: number },
      PageResult<SupplierAnnouncement>
    >;
  }
}
