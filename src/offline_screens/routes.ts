import { defineRoutes } from '@/core/nav';
import type { StockTakingTask } from '@/documents/rules';

declare module '@/core/refresh' {
  interface RefreshNames {
    /** An offline visit has begun or ended. */
    离线正在拜访: true;
  }
}

declare module '@/core/nav' {
  interface RouteParams {
    离线应用: undefined;
    离线配置: undefined;
    数据同步: undefined;
    离线销售单据: undefined;
    /** With the id of a stored order, to change it. */
    离线新增销售单: { id: number } | undefined;
    离线客户拜访: undefined;
    离线进店拜访: { customerId: number; customerName: string };
    离线拜访记录: undefined;
    离线盘点任务: undefined;
    离线盘点: { item: StockTakingTask };
    离线清点: { item: StockTakingTask };
    离线采购单据: undefined;
    离线新增采购单: { id: number } | undefined;
    离线销售退货单: undefined;
    离线新增销售退货单: { id: number } | undefined;
    离线采购退货单: undefined;
    离线新增采购退货单: { id: number } | undefined;
  }
}

export const offlineRoutes = defineRoutes([
  { name: '离线应用', screen: () => import('./screens/OfflineHomeScreen') },
  { name: '离线配置', screen: () => import('./screens/OfflineSettingsScreen') },
  { name: '数据同步', screen: () => import('./screens/synchronisation/OfflineDataSyncScreen') },
  { name: '离线销售单据', screen: () => import('./screens/sales/OfflineSalesOrderListScreen') },
  {
    name: '离线新增销售单',
    title: '新增销售开单(离线)',
    screen: () => import('./screens/sales/OfflineSalesOrderEntryScreen'),
  },
  {
    name: '离线客户拜访',
    title: '客户拜访(离线)',
    screen: () => import('./screens/visits/OfflineVisitCustomerListScreen'),
  },
  {
    name: '离线进店拜访',
    title: '进店拜访(离线)',
    screen: () => import('./screens/visits/OfflineStoreVisitScreen'),
  },
  {
    name: '离线拜访记录',
    title: '拜访记录(离线)',
    screen: () => import('./screens/visits/OfflineVisitRecordListScreen'),
  },
  { name: '离线盘点任务', screen: () => import('./screens/counts/OfflineCountTaskListScreen') },
  { name: '离线盘点', title: '盘点(离线)', screen: () => import('./screens/counts/OfflineStockCountScreen') },
  { name: '离线清点', title: '清点(离线)', screen: () => import('./screens/counts/OfflineFreeCountScreen') },
  { name: '离线采购单据', screen: () => import('./screens/purchase/OfflinePurchaseOrderListScreen') },
  {
    name: '离线新增采购单',
    title: '新增采购单(离线)',
    screen: () => import('./screens/purchase/OfflinePurchaseOrderEntryScreen'),
  },
  { name: '离线销售退货单', screen: () => import('./screens/sales/OfflineSalesReturnListScreen') },
  {
    name: '离线新增销售退货单',
    title: '新增销售退货单(离线)',
    screen: () => import('./screens/sales/OfflineSalesReturnEntryScreen'),
  },
  { name: '离线采购退货单', screen: () => import('./screens/purchase/OfflinePurchaseReturnListScreen') },
  {
    name: '离线新增采购退货单',
    title: '新增采购退货单(离线)',
    screen: () => import('./screens/purchase/OfflinePurchaseReturnEntryScreen'),
  },
]);
