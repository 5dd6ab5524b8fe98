import type { GeoPoint } from '../ports/map/gcj02';

/** Positions travel as one text: latitude, a comma, longitude. */
export function positionText({ latitude, longitude }: GeoPoint): string {
  return `${latitude},${longitude}`;
}

/** The point of a position text; nothing when it does not hold exactly the two numbers of a place on earth. */
export function readPosition(text: string | null | undefined): GeoPoint | undefined {
  const parts = (text ?? '').split(',');
  const [latitude, longitude] = parts.map((part) => (part.trim() ? Number(part) : Number.NaN));
  if (parts.length !== 2 || latitude === undefined || longitude === undefined) return undefined;
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : undefined;
}
