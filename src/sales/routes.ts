import { defineRoutes, type RouteName } from '@/core/nav';

declare module '@/core/refresh' {
  interface RefreshNames {
    /** The documents of one customer. */
    销售单据历史记录: true;
  }
}

declare module '@/core/nav' {
  interface RouteParams {
    /** From a store visit: its customer, and the route to return to after the save. */
    新增销售单: ({ customerId?: number; goBack?: RouteName } & RouteParams['进店拜访']) | undefined;
    修改销售订单: { id: number };
    销售订单记录: undefined;
    销售单详情: { id: number };
    历史明细: { customerId: number; customerName?: string };
    分享订单详情: { id?: number } | undefined;
  }
}

export const salesRoutes = defineRoutes([
  { name: '新增销售单', title: '销售开单', screen: () => import('./screens/SalesOrderEntryScreen') },
  { name: '修改销售订单', screen: () => import('./screens/SalesOrderEditScreen') },
  {
    name: '销售订单记录',
    title: '销售单列表',
    screen: () => import('./screens/lists/SalesOrderListScreen'),
  },
  { name: '销售单详情', screen: () => import('./screens/details/SalesOrderDetailScreen') },
  { name: '历史明细', screen: () => import('./screens/history/CustomerHistoryScreen') },
  { name: '分享订单详情', screen: () => import('./screens/sheet/SharedOrderSampleScreen') },
]);
