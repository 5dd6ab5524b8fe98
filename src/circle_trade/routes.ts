import { defineRoutes } from '@/core/nav';
import type { MonthlyReconciliation } from './rules/reconciliation';

/** `supplierId`: of the supplier's company. */
type OfSupplier = { supplierId: number; supplierName?: string };

declare module '@/core/nav' {
  interface RouteParams {
    我的供货商: undefined;
    mysuppliercenter: OfSupplier;
    供货商公告列表: OfSupplier;
    供货商公告详情: { id: number };
    销售目标: OfSupplier;
    费用列表: OfSupplier;
    对账列表: OfSupplier;
    月份对账: MonthlyReconciliation & OfSupplier;
  }
}

export const circleTradeRoutes = defineRoutes([
  { name: '我的供货商', screen: () => import('./screens/suppliers/MySupplierListScreen') },
  {
    name: 'mysuppliercenter',
    title: '我的供货商',
    screen: () => import('./screens/suppliers/MySupplierCenterScreen'),
  },
  {
    name: '供货商公告列表',
    screen: () => import('./screens/announcements/SupplierAnnouncementListScreen'),
  },
  {
    name: '供货商公告详情',
    screen: () => import('./screens/announcements/SupplierAnnouncementDetailScreen'),
  },
  { name: '销售目标', screen: () => import('./screens/suppliers/SupplierSalesTargetScreen') },
  { name: '费用列表', screen: () => import('./screens/suppliers/SupplierExpenseListScreen') },
  { name: '对账列表', screen: () => import('./screens/reconciliation/ReconciliationListScreen') },
  {
    name: '月份对账',
    title: '对账列表',
    screen: () => import('./screens/reconciliation/MonthlyReconciliationScreen'),
  },
]);
