/*
 * Declares the screens of the supplier trade: the parameters each route takes, the screen it loads
 * and, where the name won't do as a heading, its title. The names in `RouteParams` and in
 * `circleTradeRoutes` have to match, so a new screen needs an entry in both. It also adds the
 * refresh name for supplier orders.
 */
import { defineRoutes } from '@/core/nav';
import type { MonthlyReconciliation } from './rules/reconciliation';
import type { AccountRelationRequest } from './rules/relationRequest';

/** `supplierId`: of the supplier's company. */
type OfSupplier = { supplierId: number; supplierName?: string };

/**
 * Merged into the shared interface, so the name is known wherever refreshes are typed.
 */
declare module '@/core/refresh' {
  interface RefreshNames {
    /** Orders with suppliers were made or changed. */
    商圈订单: true;
  }
}

declare module '@/core/nav' {
  // `undefined` marks a route that is opened without parameters.
  interface RouteParams {
    我的供货商: undefined;
    mysuppliercenter: OfSupplier;
    批量报货: undefined;
    供货商推荐: undefined;
    报货: OfSupplier;
    /**
     * Needs both ids, since the service reads an order by supplier and order together.
     */
    报货单的销售订单: OfSupplier & { orderId: number };
    mysupplierorders: OfSupplier;
    供货商公告列表: OfSupplier;
    /**
     * The id is enough, because the text of the announcement is read from the service by it.
     */
    供货商公告详情: { id: number };
    销售目标: OfSupplier;
    费用列表: OfSupplier;
    对账列表: OfSupplier;
    /**
     * Carries the whole row of the month and not just an id, so whoever opens it must have that
     * row at hand.
     */
    月份对账: MonthlyReconciliation & OfSupplier;
    优惠券: undefined;
    优惠券使用记录: undefined;
    领券中心: undefined;
    供货商优惠券: OfSupplier;
    产品经销申诉: undefined;
    产品经销申诉详情: { id: number };
    新增产品经销申诉: undefined;
    客户数据: undefined;
    /** `supplierId`: of the customer's own company. */
    客户数据详情: { id: number; name?: string; supplierId?: number };
    企业推广: undefined;
    账户关系请求: undefined;
    /**
     * The request itself is handed over, as listed, not an id to read it by.
     */
    审核账户关系请求: AccountRelationRequest;
  }
}

/**
 * Each `screen` is a function around a dynamic import, so a screen's module is loaded when that
 * function is called and not when this list is read.
 */
export const circleTradeRoutes = defineRoutes([
  { name: '我的供货商', screen: () => import('./screens/suppliers/MySupplierListScreen') },
  {
    name: 'mysuppliercenter',
    title: '我的供货商',
    // Shares its title with the list of suppliers, whose route is already named 我的供货商, so this one
    // needs a name of its own.
    screen: () => import('./screens/suppliers/MySupplierCenterScreen'),
  },
  { name: '批量报货', screen: () => import('./screens/batch/BatchOrderingScreen') },
  { name: '供货商推荐', screen: () => import('./screens/recommended/RecommendedSupplierGoodsScreen') },
  { name: '报货', screen: () => import('./screens/ordering/SupplierOrderingScreen') },
  { name: '报货单的销售订单', screen: () => import('./screens/orders/CircleOrderSettlementScreen') },
  {
    name: 'mysupplierorders',
    title: '我的订单',
    screen: () => import('./screens/orders/MySupplierOrdersScreen'),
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
    // Has the title of the list it belongs to, although its route name differs.
    screen: () => import('./screens/reconciliation/MonthlyReconciliationScreen'),
  },
  { name: '优惠券', screen: () => import('./screens/coupons/MyCouponsScreen') },
  { name: '优惠券使用记录', screen: () => import('./screens/coupons/CouponHistoryScreen') },
  { name: '领券中心', screen: () => import('./screens/coupons/CouponCenterScreen') },
  { name: '供货商优惠券', screen: () => import('./screens/coupons/SupplierCouponsScreen') },
  { name: '产品经销申诉', screen: () => import('./screens/appeals/DistributionAppealListScreen') },
  { name: '产品经销申诉详情', screen: () => import('./screens/appeals/DistributionAppealDetailScreen') },
  { name: '新增产品经销申诉', screen: () => import('./screens/appeals/DistributionAppealEntryScreen') },
  { name: '客户数据', screen: () => import('./screens/customers/CustomerDataListScreen') },
  { name: '客户数据详情', screen: () => import('./screens/customers/CustomerDataDetailScreen') },
  { name: '企业推广', screen: () => import('./screens/customers/EnterprisePromotionScreen') },
  { name: '账户关系请求', screen: () => import('./screens/requests/AccountRelationRequestListScreen') },
  { name: '审核账户关系请求', screen: () => import('./screens/requests/AccountRelationApprovalScreen') },
]);
