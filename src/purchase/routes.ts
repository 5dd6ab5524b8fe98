import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    新增采购单: undefined;
    采购订单列表: undefined;
  }
}

export const purchaseRoutes = defineRoutes([
  { name: '新增采购单', screen: () => import('./screens/PurchaseOrderEntryScreen') },
]);
