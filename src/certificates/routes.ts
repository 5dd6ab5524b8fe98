/*
 * Registers the certificate screens with the app's navigation and tells the type checker what each
 * route may be given. The names stand once as keys of RouteParams and once more in
 * certificateRoutes, so a route that is added, renamed or removed has to change in both places.
 * Every screen sits behind a dynamic import, so its module is loaded when that function is called
 * and not along with this list.
 */
import { defineRoutes } from '@/core/nav';
import type { CertifiedGoods, CircleGoods } from './rules/goodsReports';

declare module '@/core/nav' {
  interface RouteParams {
    公司证件: undefined;
    本公司证件: undefined;
    供货商证件: undefined;
    客户证件: undefined;
    其他公司证件: undefined;
    我的索证: undefined;
    客户索证: undefined;
    产品证件: undefined;
    /**
     * Takes the goods itself, not just an id.
     */
    产品证件详情: CertifiedGoods;
    /** `producerId`: the manufacturer's company on the platform. */
    生产厂家证件: { producerId?: number };
    /** `type`: 1 the external reports, 2 those of batches. */
    产品报告: { items: { name?: string; barcode?: string; producerId?: number }; type: number };
    商圈产品证件: undefined;
    商圈产品证件详情: CircleGoods;
  }
}

export const certificateRoutes = defineRoutes([
  { name: '公司证件', screen: () => import('./screens/CompanyCertificateMenuScreen') },
  { name: '本公司证件', screen: () => import('./screens/OwnCompanyCertificateScreen') },
  { name: '供货商证件', screen: () => import('./screens/SupplierCertificateScreen') },
  { name: '客户证件', screen: () => import('./screens/CustomerCertificateScreen') },
  { name: '其他公司证件', screen: () => import('./screens/OtherCompanyCertificateScreen') },
  { name: '我的索证', screen: () => import('./screens/MyCertificateRequestScreen') },
  { name: '客户索证', screen: () => import('./screens/CustomerCertificateRequestScreen') },
  { name: '产品证件', screen: () => import('./screens/goods/ProductCertificateScreen') },
  { name: '产品证件详情', screen: () => import('./screens/goods/ProductCertificateDetailScreen') },
  {
    name: '生产厂家证件',
    params: 'top',
    screen: () => import('./screens/goods/ProducerCertificateScreen'),
  },
  { name: '产品报告', params: 'top', screen: () => import('./screens/goods/ProductReportScreen') },
  {
    name: '商圈产品证件',
    title: '证件查询',
    screen: () => import('./screens/goods/CircleProductCertificateScreen'),
  },
  {
    name: '商圈产品证件详情',
    title: '产品证件详情',
    // The name has to differ because 产品证件详情 is taken above with another param type; the title can
    // still read the same.
    screen: () => import('./screens/goods/CircleProductCertificateDetailScreen'),
  },
]);
