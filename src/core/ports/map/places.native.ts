import type { POI } from 'expo-gaode-map';
import { mapSdk } from './gaodeMap';
import type { GeoPoint } from './gcj02';
import type { Address, Place } from './places';

export type { Address, Place } from './places';

const placesPerSearch = 30;

const placeOf = ({ name, address, location }: POI): Place => ({ title: name, subTitle: address, location });

export async function searchNearby(center: GeoPoint, keyword: string): Promise<Place[] | null> {
  const sdk = await mapSdk();
  const found = await sdk
    ?.searchNearby({ center, keyword, pageSize: placesPerSearch })
    .catch(() => undefined);
  return found?.pois.map(placeOf) ?? null;
}

export async function searchInCity(city: string, keyword: string): Promise<Place[] | null> {
  const sdk = await mapSdk();
  const found = await sdk?.searchPOI({ city, keyword, pageSize: placesPerSearch }).catch(() => undefined);
  return found?.pois.map(placeOf) ?? null;
}

export async function addressOf(location: GeoPoint): Promise<Address | null> {
  const sdk = await mapSdk();
  const found = await sdk?.reGeocode({ location }).catch(() => undefined);
  if (!found) return null;
  const { province, city, district } = found.addressComponent;
  return { province, city, district, formatted: found.formattedAddress };
}
