export { type RegionCodes, type RegionNames, regionOf } from './regionOf';
export type { RegionNode } from './regionTree';
export { loadRegions, useRegions } from './useRegions';
