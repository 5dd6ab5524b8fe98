import { registerRoutes } from '@/core/nav';
import { galleryRoutes } from '@/core/ui/gallery/routes';

/** A built client in the browser shows them on request: /?gallery */
const asked = typeof location === 'object' && location.search.includes('gallery');

/** Routes that no user sees. */
export const developmentRoutes = __DEV__ || asked ? galleryRoutes : [];

registerRoutes(developmentRoutes);
