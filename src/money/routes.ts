import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    /** `goBack`: leads back to the screen that opened it, not to the list. */
    新增收款: { id?: number; customerId?: number; customerName?: string; goBack?: boolean } | undefined;
    新增付款: { id?: number } | undefined;
    收款单列表: undefined;
    付款单列表: undefined;
    收款单详情: { id: number };
    付款单详情: { id: number };
    新增销售对账单: { id?: number } | undefined;
    新增采购对账单: { id?: number } | undefined;
    对账单列表: undefined;
    销售对账单详情: { id: number };
    采购对账单详情: { id: number };
  }
}

declare module '@/core/login' {
  interface RefreshNames {
    /** The two lists in 对账单列表. */
    销售对账单列表: true;
    采购对账单列表: true;
  }
}

export const moneyRoutes = defineRoutes([
  { name: '新增收款', screen: () => import('./screens/entry/ReceiptEntryScreen') },
  { name: '新增付款', screen: () => import('./screens/entry/PaymentEntryScreen') },
  { name: '收款单列表', screen: () => import('./screens/lists/ReceiptListScreen') },
  { name: '付款单列表', screen: () => import('./screens/lists/PaymentListScreen') },
  { name: '收款单详情', screen: () => import('./screens/details/ReceiptDetailScreen') },
  { name: '付款单详情', screen: () => import('./screens/details/PaymentDetailScreen') },
  { name: '新增销售对账单', screen: () => import('./screens/entry/SalesStatementEntryScreen') },
  { name: '新增采购对账单', screen: () => import('./screens/entry/PurchaseStatementEntryScreen') },
  { name: '对账单列表', title: '对账单', screen: () => import('./screens/lists/StatementListScreen') },
  { name: '销售对账单详情', screen: () => import('./screens/details/SalesStatementDetailScreen') },
  { name: '采购对账单详情', screen: () => import('./screens/details/PurchaseStatementDetailScreen') },
]);
