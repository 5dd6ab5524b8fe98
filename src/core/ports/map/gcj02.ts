export interface GeoPoint {
  latitude: number;
  longitude: number;
}

const earthRadius = 6378245;
const eccentricity = 0.006693421622965943;

/** Maps of mainland China are shifted; positions outside of it are not. */
function isShifted({ latitude, longitude }: GeoPoint): boolean {
  return longitude > 72.004 && longitude < 137.8347 && latitude > 0.8293 && latitude < 55.8271;
}

/** Sum of sines of growing length, each as [height, half a wave's length in degrees]. */
function waves(degrees: number, parts: [height: number, length: number][]): number {
  const sum = parts.reduce(
    (all, [height, length]) => all + height * Math.sin((degrees / length) * Math.PI),
    0,
  );
  return (sum * 2) / 3;
}

/** The device gives WGS-84 positions; every stored position, map and distance of the client is GCJ-02. */
export function toGcj02(point: GeoPoint): GeoPoint {
  if (!isShifted(point)) return point;
  const x = point.longitude - 105;
  const y = point.latitude - 35;
  const ripple = waves(x, [
    [20, 1 / 6],
    [20, 1 / 2],
  ]);
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * Math.sqrt(Math.abs(x)) +
    ripple +
    waves(y, [
      [20, 1],
      [40, 3],
      [160, 12],
      [320, 30],
    ]);
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * Math.sqrt(Math.abs(x)) +
    ripple +
    waves(x, [
      [20, 1],
      [40, 3],
      [150, 12],
      [300, 30],
    ]);
  const radians = (point.latitude / 180) * Math.PI;
  const magic = 1 - eccentricity * Math.sin(radians) ** 2;
  const root = Math.sqrt(magic);
  return {
    latitude:
      point.latitude + (north * 180) / (((earthRadius * (1 - eccentricity)) / (magic * root)) * Math.PI),
    longitude: point.longitude + (east * 180) / ((earthRadius / root) * Math.cos(radians) * Math.PI),
  };
}
