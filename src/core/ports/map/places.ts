import { apiRequest } from '../../api/apiRequest';
import type { GeoPoint } from './gcj02';

export interface Place {
  title: string;
  /** Its address. */
  subTitle: string;
  location: GeoPoint;
}

export interface Address {
  province: string;
  city: string;
  district: string;
  /** The whole address, region names included. */
  formatted: string;
}

const placesIn = (found: readonly Partial<Place>[]): Place[] =>
  found.flatMap(({ title = '', subTitle = '', location }) =>
    location ? [{ title, subTitle, location }] : [],
  );

/** The places around a point; null when the search itself failed. */
export async function searchNearby(center: GeoPoint, text: string): Promise<Place[] | null> {
  const { code, item = [] } = await apiRequest('/demo/map/places', { center, text });
  return code === 0 ? placesIn(item) : null;
}

/** The places that a keyword finds in a city. */
export async function searchInCity(city: string, text: string): Promise<Place[] | null> {
  const { code, item = [] } = await apiRequest('/demo/map/places', { city, text });
  return code === 0 ? placesIn(item) : null;
}

export async function addressOf({ latitude, longitude }: GeoPoint): Promise<Address | null> {
  const { item } = await apiRequest('/demo/map/address', { latitude, longitude });
  return item ? { province: '', city: '', district: '', formatted: '', ...item } : null;
}
