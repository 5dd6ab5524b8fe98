import { answerWithin } from '../answerWithin';
import { type Fix, getFix, watchFixes } from '../ports/location';
import { addressOf } from '../ports/map/places';
import { askPermission, type Permission } from '../ports/permissions';
import { cityNamed, loadRegions, type RegionCodes, regionOf } from '../regions';

export interface LocatedFix extends Fix {
  province: string;
  city: string;
  district: string;
  address: string;
}

interface CurrentPosition {
  /** Ids of province, city and district; null where the region tree has no such name. */
  code: RegionCodes;
  name: string[];
  location: LocatedFix;
}

/** Holds a running watch between its start and its stop; a screen keeps it in a ref. */
interface WatchHandle {
  current: (() => void) | null;
}

/** A position is of use before its address is known, and without a network that may be never. */
const addressPatience = 5_000;

export async function withAddress(fix: Fix): Promise<LocatedFix> {
  const found = fix.address ? null : await answerWithin(addressPatience, addressOf(fix), null);
  const province = found?.province || fix.province || '';
  return {
    ...fix,
    province,
    city: cityNamed(found?.city || fix.city, province),
    district: found?.district || fix.district || '',
    address: fix.address || found?.formatted || '',
  };
}

/** Where the device stands; null without the permission or a fix. */
export async function fixHere(permission: Permission = 'exactLocation'): Promise<Fix | null> {
  return (await askPermission(permission).catch(() => false)) ? getFix() : null;
}

/** The same with its address. */
export async function locate(permission?: Permission): Promise<LocatedFix | null> {
  const fix = await fixHere(permission);
  return fix && withAddress(fix);
}

/** About where the device stands, with the codes of the region, whose tree a slow phone needs a second to read. */
export async function getCurrentPosition(): Promise<CurrentPosition | null> {
  // A position without the codes of its region is still one.
  const [location, regions] = await Promise.all([locate('location'), loadRegions().catch(() => [])]);
  if (!location) return null;
  const name = [location.province, location.city, location.district];
  return { code: regionOf(regions, name), name, location };
}

/** Starts a watch and answers its first fix, without waiting for an address. The watch runs on until `stopWatchPosition`. */
export async function watchPosition(
  handle: WatchHandle,
  permission: Permission = 'location',
): Promise<{ location: Fix } | null> {
  stopWatchPosition(handle);
  const asking = () => {};
  handle.current = asking;
  const granted = await askPermission(permission).catch(() => false);
  // The screen may have closed, or started another watch, while the user was asked.
  if (!granted || handle.current !== asking) return null;
  const location = await new Promise<Fix>((resolve) => {
    handle.current = watchFixes(resolve);
  });
  return { location };
}

export function stopWatchPosition(handle: WatchHandle): void {
  handle.current?.();
  handle.current = null;
}
