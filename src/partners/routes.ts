/*
 * Registers the screens for customers and suppliers under their route names and declares the
 * parameters that each takes.
 */
import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    /** Without an id, a new one. */
    新增客户: { id: number } | undefined;
    客户列表: undefined;
    客户详情: { id: number };
    新增供货商: { id: number } | undefined;
    供货商列表: undefined;
    供货商详情: { id: number };
  }
}

/**
 * The names must match the keys of `RouteParams` above. A screen's module is loaded when its
 * `screen` function is called, not with this list.
 */
export const partnerRoutes = defineRoutes([
  { name: '新增客户', screen: () => import('./screens/editor/CustomerEditScreen') },
  { name: '客户列表', screen: () => import('./screens/lists/CustomerListScreen') },
  { name: '客户详情', screen: () => import('./screens/details/CustomerDetailScreen') },
  { name: '新增供货商', screen: () => import('./screens/editor/SupplierEditScreen') },
  { name: '供货商列表', screen: () => import('./screens/lists/SupplierListScreen') },
  { name: '供货商详情', screen: () => import('./screens/details/SupplierDetailScreen') },
]);
