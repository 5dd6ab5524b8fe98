/*
 * Declares the parameters of the logistics screens and lists the screens themselves. The two
 * halves belong together: a route's name is its key in `RouteParams` and its `name` in the list,
 * so a rename has to reach both. Each `screen` is a function around `import()`, so a screen's
 * module is requested only when that function is called.
 */
import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    物流公司: undefined;
    /**
     * The `id` is required: a detail screen can't be opened by the type without saying whose
     * details to show.
     */
    物流公司详情: { id: number };
    /** Without an `id` a new company. */
    新增物流: { id?: number } | undefined;
    我的发货: undefined;
    新增发货: undefined;
    我的发货详情: { id: number };
    /** `id`: of the shipment. */
    新增物流单: { id: number };
    我的收货: undefined;
    商圈我的收货: undefined;
    /** `id`: of the shipment. */
    验货: { id: number };
    配送管理: undefined;
    新增配送: undefined;
    收货地址: undefined;
  }
}

export const logisticsRoutes = defineRoutes([
  { name: '物流公司', screen: () => import('./screens/companies/LogisticsCompanyListScreen') },
  { name: '物流公司详情', screen: () => import('./screens/companies/LogisticsCompanyDetailScreen') },
  {
    name: '新增物流',
    title: '新增物流公司',
    screen: () => import('./screens/companies/LogisticsCompanyEntryScreen'),
  },
  { name: '我的发货', screen: () => import('./screens/shipments/ShipmentListScreen') },
  { name: '新增发货', screen: () => import('./screens/shipments/ShipmentEntryScreen') },
  { name: '我的发货详情', screen: () => import('./screens/shipments/ShipmentDetailScreen') },
  { name: '新增物流单', screen: () => import('./screens/shipments/WaybillEntryScreen') },
  { name: '我的收货', screen: () => import('./screens/shipments/IncomingShipmentListScreen') },
  {
    name: '商圈我的收货',
    title: '我的收货',
    // This route bears the title of `我的收货`, but its name must differ, because names are keys of
    // `RouteParams`.
    screen: () => import('./screens/shipments/CircleIncomingShipmentListScreen'),
  },
  { name: '验货', screen: () => import('./screens/shipments/ReceivedGoodsInspectionScreen') },
  { name: '配送管理', screen: () => import('./screens/deliveries/DeliveryListScreen') },
  {
    name: '新增配送',
    title: '新增配送管理',
    screen: () => import('./screens/deliveries/DeliveryEntryScreen'),
  },
  { name: '收货地址', screen: () => import('./screens/addresses/ReceivingAddressListScreen') },
]);
