import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    新增调拨: { id: number } | undefined;
    调拨单列表: undefined;
    入库单列表: undefined;
    库存查看: undefined;
  }
}

export const inventoryRoutes = defineRoutes([
  { name: '入库单列表', screen: () => import('./screens/InboundListScreen') },
  { name: '新增调拨', screen: () => import('./screens/TransferOrderEntryScreen') },
  { name: '库存查看', screen: () => import('./screens/stock/StockInquiryScreen') },
]);
