import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    单据控件一览: undefined;
  }
}

export const documentGalleryRoutes = defineRoutes([
  { name: '单据控件一览', screen: () => import('./DocumentPartsScreen') },
]);
