import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    离线应用: undefined;
    离线配置: undefined;
    数据同步: undefined;
    离线销售单据: undefined;
    /** With the id of a stored order, to change it. */
    离线新增销售单: { id: number } | undefined;
  }
}

export const offlineRoutes = defineRoutes([
  { name: '离线应用', screen: () => import('./screens/OfflineHomeScreen') },
  { name: '离线配置', screen: () => import('./screens/OfflineSettingsScreen') },
  { name: '数据同步', screen: () => import('./screens/synchronisation/SynchronisationScreen') },
  { name: '离线销售单据', screen: () => import('./screens/sales/OfflineSalesOrderListScreen') },
  { name: '离线新增销售单', screen: () => import('./screens/sales/OfflineSalesOrderEntryScreen') },
]);
