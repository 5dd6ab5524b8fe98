import { getDistanceNum, type PointText } from '../position/getDistanceNum';
import { readPosition } from '../position/positionText';

export type Distant<Row> = Row & {
  /** Kilometres with three decimals; empty when they can't be computed. */
  distance: string;
};

export function withDistance<Row extends { location?: string | null }>(
  rows: readonly Row[],
  from: PointText | null | undefined,
): Distant<Row>[] {
  return rows.map((row) => ({ ...row, distance: getDistanceNum(from, readPosition(row.location)) }));
}

/** Only a distance that is known is too long. */
export function isFarther(
  from: PointText | null | undefined,
  location: string | null | undefined,
  metres: number,
): boolean {
  // Rounded: the distance has whole metres, its product with 1000 has not.
  return Math.round(Number(getDistanceNum(from, readPosition(location))) * 1000) > metres;
}

/** A place without a distance counts as one right here: at the end of a long list nobody would look for it. */
export function nearestFirst<Row extends { distance: string }>(rows: readonly Row[]): Row[] {
  return [...rows].sort((one, other) => Number(one.distance) - Number(other.distance));
}
