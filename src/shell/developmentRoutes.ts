import { pickerGalleryRoutes } from '@/core/pickers/gallery/routes';
import { galleryRoutes } from '@/core/ui/gallery/routes';
import { documentGalleryRoutes } from '@/documents/gallery/routes';

/** A built client in the browser shows them on request: /?gallery */
const asked = typeof location === 'object' && location.search.includes('gallery');

/** Routes that no user sees. */
export const developmentRoutes =
  __DEV__ || asked ? [...galleryRoutes, ...pickerGalleryRoutes, ...documentGalleryRoutes] : [];
