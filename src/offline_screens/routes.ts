import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    离线新增销售单: { id?: number } | undefined;
    离线销售单据: undefined;
    离线应用: undefined;
  }
}

export const offlineRoutes = defineRoutes([
  { name: '离线新增销售单', screen: () => import('./screens/OfflineSalesOrderEntryScreen') },
]);
