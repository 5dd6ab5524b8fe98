import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    选择器一览: undefined;
  }
}

export const pickerGalleryRoutes = defineRoutes([
  { name: '选择器一览', screen: () => import('./PickerGalleryScreen') },
]);
