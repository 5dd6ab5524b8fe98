import { defineRoutes } from '@/core/nav';
import type { CustomerDebtSummary, FlowGoodsStatsRow, ProductHeatSpot } from './contract';

declare module '@/core/nav' {
  interface RouteParams {
    经营日报: undefined;
    客户开单统计: undefined;
    销售出库明细: undefined;
    销售退货明细: undefined;
    调整单明细: undefined;
    调拨单明细: undefined;
    客户总欠款统计: undefined;
    客户欠款列表: undefined;
    客户欠款单据详情: CustomerDebtSummary;
    流量产品管理: undefined;
    流量产品统计: undefined;
    流量产品销售统计详情: FlowGoodsStatsRow & { date: { startDate: string; endDate: string } };
    库存历史明细: undefined;
    产品热点: undefined;
    /** `supplierId`: a supplier's goods, of which regions have places and no quantities. */
    产品热点地图: ProductHeatSpot & { supplierId?: number };
    供货商销售热点: { supplierId: number; supplierName?: string };
    客户欠款总额明细: undefined;
    '20天未拜访门店数明细': undefined;
    首页商户信息: undefined;
    首页商户基本信息: undefined;
  }
}

const salesLines = () => import('./screens/lines/SalesLineReportScreen');

export const reportRoutes = defineRoutes([
  { name: '经营日报', screen: () => import('./screens/daily/DailyBusinessReportScreen') },
  { name: '客户开单统计', screen: () => import('./screens/billing/CustomerBillingStatsScreen') },
  { name: '销售出库明细', screen: salesLines },
  { name: '销售退货明细', screen: salesLines },
  { name: '调整单明细', screen: salesLines },
  { name: '调拨单明细', screen: () => import('./screens/lines/TransferLineReportScreen') },
  {
    name: '客户总欠款统计',
    title: '客户欠款统计',
    screen: () => import('./screens/debts/CustomerDebtStatsScreen'),
  },
  { name: '客户欠款列表', screen: () => import('./screens/debts/CustomerDebtListScreen') },
  { name: '客户欠款单据详情', screen: () => import('./screens/debts/CustomerDebtDocumentsScreen') },
  { name: '流量产品管理', screen: () => import('./screens/flow/FlowGoodsManagementScreen') },
  { name: '流量产品统计', screen: () => import('./screens/flow/FlowGoodsStatsScreen') },
  { name: '流量产品销售统计详情', screen: () => import('./screens/flow/FlowGoodsSalesDetailScreen') },
  { name: '库存历史明细', screen: () => import('./screens/stock/StockHistoryReportScreen') },
  { name: '产品热点', title: '产品热点图', screen: () => import('./screens/heat/ProductHeatSpotListScreen') },
  { name: '产品热点地图', screen: () => import('./screens/heat/ProductHeatMapScreen') },
  { name: '供货商销售热点', screen: () => import('./screens/heat/SupplierSalesHeatSpotScreen') },
  {
    name: '客户欠款总额明细',
    screen: () => import('./screens/drilldowns/CustomerDebtTotalDetailScreen'),
  },
  {
    name: '20天未拜访门店数明细',
    screen: () => import('./screens/drilldowns/UnvisitedStoresDetailScreen'),
  },
  { name: '首页商户信息', screen: () => import('./screens/merchant/MerchantHomeScreen') },
  { name: '首页商户基本信息', screen: () => import('./screens/merchant/MerchantBasicInfoScreen') },
]);
