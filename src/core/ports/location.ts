import { type GeoPoint, toGcj02 } from './map/gcj02';

export type { GeoPoint } from './map/gcj02';

/** Where the device stands, as the maps count (GCJ-02). The address parts are there when the device knows them. */
export interface Fix extends GeoPoint {
  province?: string;
  city?: string;
  district?: string;
  address?: string;
}

const options: PositionOptions = { enableHighAccuracy: true, timeout: 15_000, maximumAge: 0 };

const fixOf = ({ coords }: GeolocationPosition): Fix => toGcj02(coords);

/** One fix, or null when there is none. */
export function getFix(): Promise<Fix | null> {
  return new Promise((resolve) => {
    if (!navigator.geolocation) resolve(null);
    else
      navigator.geolocation.getCurrentPosition(
        (position) => resolve(fixOf(position)),
        () => resolve(null),
        options,
      );
  });
}

/** Reports every fix until the returned function is called. */
export function watchFixes(report: (fix: Fix) => void): () => void {
  if (!navigator.geolocation) return () => {};
  const watch = navigator.geolocation.watchPosition(
    (position) => report(fixOf(position)),
    () => {},
    options,
  );
  return () => navigator.geolocation.clearWatch(watch);
}
