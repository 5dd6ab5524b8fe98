import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    新增收款: { id?: number; customerId?: number; customerName?: string } | undefined;
    收款单列表: undefined;
  }
}

export const moneyRoutes = defineRoutes([
  { name: '新增收款', screen: () => import('./screens/ReceiptEntryScreen') },
]);
