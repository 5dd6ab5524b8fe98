import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    公司证件: undefined;
    本公司证件: undefined;
    供货商证件: undefined;
    客户证件: undefined;
    其他公司证件: undefined;
    我的索证: undefined;
    客户索证: undefined;
  }
}

export const certificateRoutes = defineRoutes([
  { name: '公司证件', screen: () => import('./screens/CertificateMenuScreen') },
  { name: '本公司证件', screen: () => import('./screens/OwnCertificatesScreen') },
  { name: '供货商证件', screen: () => import('./screens/SupplierCertificatesScreen') },
  { name: '客户证件', screen: () => import('./screens/CustomerCertificatesScreen') },
  { name: '其他公司证件', screen: () => import('./screens/OtherCertificatesScreen') },
  { name: '我的索证', screen: () => import('./screens/MyCertificateRequestScreen') },
  { name: '客户索证', screen: () => import('./screens/CustomerCertificateRequestScreen') },
]);
