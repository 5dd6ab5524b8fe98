export type { AddressRecord, SentAddress } from './addressFields';
export { cityNamed, type RegionCodes, regionOf } from './regionOf';
export { regionCode, regionPath } from './regionPath';
export type { RegionNode } from './regionTree';
export { loadRegions, useRegions } from './useRegions';
