import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    新增采购单: undefined;
    采购订单列表: undefined;
    采购入库单列表: undefined;
    采购退货单列表: undefined;
    采购单详情: { id: number };
    采购入库单详情: { id: number };
    采购退货单详情: { id: number };
    批量采购: undefined;
    修改采购订单: { id: number };
    /** Without an id for a new one. */
    修改采购入库单: { id?: number } | undefined;
    修改采购退货单: { id?: number } | undefined;
  }
}

export const purchaseRoutes = defineRoutes([
  { name: '新增采购单', screen: () => import('./screens/PurchaseOrderEntryScreen') },
  {
    name: '采购订单列表',
    title: '采购单列表',
    screen: () => import('./screens/lists/PurchaseOrderListScreen'),
  },
  { name: '采购入库单列表', screen: () => import('./screens/lists/PurchaseReceiptListScreen') },
  { name: '采购退货单列表', screen: () => import('./screens/lists/PurchaseReturnListScreen') },
  { name: '采购单详情', screen: () => import('./screens/details/PurchaseOrderDetailScreen') },
  { name: '采购入库单详情', screen: () => import('./screens/details/PurchaseReceiptDetailScreen') },
  { name: '采购退货单详情', screen: () => import('./screens/details/PurchaseReturnDetailScreen') },
  {
    name: '修改采购订单',
    title: '修改采购单',
    screen: () => import('./screens/PurchaseOrderEditScreen'),
  },
  { name: '修改采购入库单', screen: () => import('./screens/PurchaseReceiptEntryScreen') },
  { name: '修改采购退货单', screen: () => import('./screens/PurchaseReturnEntryScreen') },
  { name: '批量采购', screen: () => import('./screens/BatchPurchaseScreen') },
]);
