import type { Call } from '../../api/contract';
import type { GeoPoint } from './gcj02';
import type { Address, Place } from './places';

declare module '@/core/api' {
  interface ServiceContract {
    // Phones ask the map SDK; the browser has none, and the demo service answers in its place.
    '/demo/map/places': Call<{ text: string; center?: GeoPoint; city?: string }, Partial<Place>[]>;
    '/demo/map/address': Call<GeoPoint, Partial<Address>>;
  }
}
