import { defineRoutes } from '@/core/nav';
import type { AgreementGroup } from './rules/agreements/agreement';

declare module '@/core/nav' {
  interface RouteParams {
    终端陈列管理: undefined;
    /** The agreement to edit; without one a new one is written. */
    新增终端陈列: Partial<AgreementGroup> | undefined;
    终端陈列检查: undefined;
    /** The ids of a store's displays, joined by commas. */
    新增陈列检查: { ids?: string; goBack?: true };
    修改陈列检查: { ids?: string };
    陈列拍照列表: undefined;
    新增陈列拍照: undefined;
  }
}

declare module '@/core/login' {
  interface RefreshNames {
    陈列照片列表: true;
  }
}

export const displayRoutes = defineRoutes([
  { name: '终端陈列管理', screen: () => import('./screens/agreements/AgreementListScreen') },
  { name: '新增终端陈列', screen: () => import('./screens/agreements/AgreementEntryScreen') },
  { name: '终端陈列检查', screen: () => import('./screens/checks/CheckStoreListScreen') },
  { name: '新增陈列检查', screen: () => import('./screens/checks/StoreChecksScreen') },
  { name: '修改陈列检查', screen: () => import('./screens/checks/CheckPhotosScreen') },
  { name: '陈列拍照列表', screen: () => import('./screens/photos/PhotoListScreen') },
  { name: '新增陈列拍照', screen: () => import('./screens/photos/PhotoEntryScreen') },
]);
