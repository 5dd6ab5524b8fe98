import { defineRoutes, type RouteName } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    销售记录: undefined;
    /** `copy`: a new return that starts as this one. */
    修改销售退货单: { id: number; copy?: boolean } | undefined;
    销售退货单记录: undefined;
    销售退货单详情: { id: number };
    销售调整单编辑: { id: number } | undefined;
    销售调整单记录: undefined;
    销售调整单详情: { id: number };
    修改销售出库单: { id: number; navigationBack?: RouteName } | undefined;
    销售出库单记录: undefined;
    销售出库单详情: { id: number };
    产品报价单: undefined;
    新增报价单: { id: number } | undefined;
    报价单详情: { id: number };
    客户目标: undefined;
    业务取单: undefined;
    新增取单: { id: 0 } | undefined;
    促销活动: undefined;
    促销活动详情: { id: number };
  }
}

export const salesDocumentRoutes = defineRoutes([
  { name: '修改销售出库单', screen: () => import('./screens/outbound/SalesOutboundEntryScreen') },
  {
    name: '销售出库单记录',
    title: '销售出库单列表',
    screen: () => import('./screens/outbound/SalesOutboundListScreen'),
  },
  { name: '销售出库单详情', screen: () => import('./screens/outbound/SalesOutboundDetailScreen') },
  {
    name: '修改销售退货单',
    title: '新增销售退货单',
    screen: () => import('./screens/return/SalesReturnEntryScreen'),
  },
  {
    name: '销售退货单记录',
    title: '销售退货单列表',
    screen: () => import('./screens/return/SalesReturnListScreen'),
  },
  { name: '销售退货单详情', screen: () => import('./screens/return/SalesReturnDetailScreen') },
  {
    name: '销售调整单编辑',
    title: '新增销售调整单',
    screen: () => import('./screens/adjustment/SalesAdjustmentEntryScreen'),
  },
  {
    name: '销售调整单记录',
    title: '销售调整单列表',
    screen: () => import('./screens/adjustment/SalesAdjustmentListScreen'),
  },
  { name: '销售调整单详情', screen: () => import('./screens/adjustment/SalesAdjustmentDetailScreen') },
  { name: '产品报价单', screen: () => import('./screens/quotation/QuotationListScreen') },
  { name: '新增报价单', screen: () => import('./screens/quotation/QuotationEntryScreen') },
  { name: '报价单详情', screen: () => import('./screens/quotation/QuotationDetailScreen') },
  { name: '客户目标', screen: () => import('./screens/target/CustomerTargetListScreen') },
  { name: '业务取单', screen: () => import('./screens/pickup/DocumentPickupListScreen') },
  { name: '新增取单', screen: () => import('./screens/pickup/DocumentPickupEntryScreen') },
  { name: '促销活动', screen: () => import('./screens/promotion/PromotionListScreen') },
  { name: '促销活动详情', screen: () => import('./screens/promotion/PromotionDetailScreen') },
  { name: '销售记录', screen: () => import('./screens/SalesRecordsMenuScreen') },
]);
