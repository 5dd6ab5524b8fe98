type Degrees = number | string | null | undefined;

export interface PointText {
  latitude?: Degrees;
  longitude?: Degrees;
}

const earthRadiusKm = 6371;
const radians = (degrees: Degrees) => (Number(degrees) * Math.PI) / 180;
const isMissing = (degrees: Degrees) => !degrees || Number(degrees) === 0;

/** Kilometres between two points as text with three decimals; empty when a coordinate is missing. */
export function getDistanceNum(from: PointText | null | undefined, to: PointText | null | undefined): string {
  if (!from || !to || [from.latitude, from.longitude, to.latitude, to.longitude].some(isMissing)) return '';
  const [north, otherNorth] = [radians(from.latitude), radians(to.latitude)];
  const cosine =
    Math.sin(north) * Math.sin(otherNorth) +
    Math.cos(north) * Math.cos(otherNorth) * Math.cos(radians(to.longitude) - radians(from.longitude));
  // Rounding takes the cosine of a point and itself above 1, which has no angle.
  const distance = earthRadiusKm * Math.acos(Math.min(1, cosine));
  return Number.isNaN(distance) ? '' : distance.toFixed(3);
}
