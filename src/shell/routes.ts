import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    编辑应用: undefined;
  }
}

export const shellRoutes = defineRoutes([
  { name: '导航页', header: false, screen: () => import('./screens/tabs/MainTabsView') },
  { name: '编辑应用', screen: () => import('./screens/menu/AppMenuEditScreen') },
]);
