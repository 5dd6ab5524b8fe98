import type { GeoPoint } from '../../ports/map/gcj02';
import { readPosition } from '../../position/positionText';
import type { AddressRecord, SentAddress } from '../../regions';

/** An address as a form holds it; names and ids run from the province down. */
export interface AddressValue {
  names: string[];
  /** Null or empty where a name has no code. */
  ids: (string | null)[];
  text: string;
  /** Latitude, a comma, longitude; empty without a point. */
  location: string;
  /** The point was taken from the map in this form. */
  picked: boolean;
  /** Where the map opens next. */
  point?: GeoPoint;
}

export const noAddress: AddressValue = { names: [], ids: [], text: '', location: '', picked: false };

export function addressOfRecord(record: AddressRecord): AddressValue {
  const ids = [record.provinceId, record.cityId, record.countyId].map((id) => (id ? String(id) : ''));
  const names = [record.province, record.city, record.county].map((name) => name ?? '');
  // Imported records often name a region without its codes.
  const known = [...ids, ...names].some(Boolean);
  return {
    names: known ? names : [],
    ids: known ? ids : [],
    text: record.address ?? '',
    location: record.location ?? '',
    picked: false,
    point: readPosition(record.location),
  };
}

/** How a service wants the address. */
export interface AddressSpelling {
  /** `text`; `number`: 0 for a name without a code, null for a level without a name; `zero`: 0 for both. */
  ids?: 'text' | 'number' | 'zero';
  /** Region names go along. */
  names?: boolean;
  /** `loaded`: the record's point or the one picked; `picked`: only one picked now; `never`. */
  point?: 'loaded' | 'picked' | 'never';
}

function spelledId(
  ids: AddressValue['ids'],
  level: number,
  spelling: AddressSpelling['ids'],
): SentAddress['cityId'] {
  const id = ids[level];
  if (spelling === 'number') return id === undefined ? null : Number(id);
  return id || (spelling === 'zero' ? 0 : '');
}

export function addressBody(
  { names, ids, text, location, picked }: AddressValue,
  { ids: spelling = 'text', names: withNames = true, point = 'loaded' }: AddressSpelling = {},
): SentAddress {
  const sentPoint = point === 'loaded' || (point === 'picked' && picked) ? location : '';
  return {
    provinceId: spelledId(ids, 0, spelling),
    cityId: spelledId(ids, 1, spelling),
    countyId: spelledId(ids, 2, spelling),
    ...(withNames && { province: names[0], city: names[1], county: names[2] }),
    address: text,
    ...(sentPoint && { location: sentPoint }),
  };
}
