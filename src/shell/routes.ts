import { defineRoutes } from '@/core/nav';

export const shellRoutes = defineRoutes([
  { name: '导航页', header: false, screen: () => import('./screens/tabs/MainTabsView') },
]);
