import type { GeoPoint } from '../../ports/map/gcj02';
import type { Address } from '../../ports/map/places';
import { cityNamed, type RegionNode, regionOf } from '../../regions';

/** What the map hands back. */
export interface PickedPlace {
  /** Always empty. */
  title: string;
  /** The address without its region. */
  subTitle: string;
  location: GeoPoint;
  province: string;
  city: string;
  district: string;
  /** Codes of the region tree; empty where it has no such name. */
  provinceId: string;
  cityId: string;
  districtId: string;
}

export function pickedPlace(
  { latitude, longitude }: GeoPoint,
  address: Address,
  regions: readonly RegionNode[],
): PickedPlace {
  const province = address.province || '';
  const district = address.district || '';
  const city = cityNamed(address.city, province);
  const [provinceId, cityId, districtId] = regionOf(regions, [province, city, district]);
  // A municipality is its own city, and its address names it once.
  const region = [...new Set([province, city, district])].join('');
  return {
    title: '',
    subTitle: address.formatted.replace(region, ''),
    location: { latitude, longitude },
    province,
    city,
    district,
    provinceId: provinceId ?? '',
    cityId: cityId ?? '',
    districtId: districtId ?? '',
  };
}
