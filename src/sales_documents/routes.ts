import { defineRoutes, type RouteName } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    销售记录: undefined;
    修改销售退货单: { id: number } | undefined;
    修改销售出库单: { id: number; navigationBack?: RouteName } | undefined;
  }
}

export const salesDocumentRoutes = defineRoutes([
  { name: '修改销售出库单', screen: () => import('./screens/outbound/SalesOutboundEntryScreen') },
  {
    name: '修改销售退货单',
    title: '新增销售退货单',
    screen: () => import('./screens/SalesReturnEntryScreen'),
  },
  { name: '销售记录', screen: () => import('./screens/SalesRecordsMenuScreen') },
]);
