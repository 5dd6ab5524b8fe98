/** The address fields of a request, as the address block of the forms spells them. */
export interface SentAddress {
  provinceId: string | number | null;
  cityId: string | number | null;
  countyId: string | number | null;
  province?: string;
  city?: string;
  county?: string;
  address: string;
  /** Latitude, a comma, longitude. */
  location?: string;
}

/** What the checks read of the address block. */
export interface FormAddress {
  /** One per level of the region; empty where a name has no id. */
  ids: readonly (string | null)[];
  text: string;
  location: string;
  /** The point was taken from the map in this form. */
  picked: boolean;
}

export const regionLevels = 3;
