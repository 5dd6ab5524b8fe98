import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    控件一览: undefined;
  }
}

export const galleryRoutes = defineRoutes([{ name: '控件一览', screen: () => import('./GalleryScreen') }]);
