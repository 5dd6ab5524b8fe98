type RegionId = string | number | null;

/** The address fields of the service's records. */
export interface AddressRecord {
  province?: string | null;
  provinceId?: RegionId;
  city?: string | null;
  cityId?: RegionId;
  county?: string | null;
  countyId?: RegionId;
  address?: string | null;
  location?: string | null;
}

/** The address fields of a request, as the address block of the forms spells them. */
export interface SentAddress {
  provinceId: RegionId;
  cityId: RegionId;
  countyId: RegionId;
  province?: string;
  city?: string;
  county?: string;
  address: string;
  /** Latitude, a comma, longitude. */
  location?: string;
}
