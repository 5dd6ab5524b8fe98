import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    销售记录: undefined;
  }
}

export const salesDocumentRoutes = defineRoutes([
  { name: '销售记录', screen: () => import('./screens/SalesRecordsMenuScreen') },
]);
