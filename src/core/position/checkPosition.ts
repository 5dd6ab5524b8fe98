import { getDistanceNum, type PointText } from './getDistanceNum';

/** `unknown`: the distance can't be computed. */
export type PositionState = 'ok' | 'moved' | 'unknown';

/** Whether a fresh fix still lies within `range` metres of the position that a screen holds. */
export function checkPosition(
  held: PointText | null | undefined,
  fresh: PointText,
  range: number,
): PositionState {
  const distance = getDistanceNum(held, fresh);
  if (!distance) return 'unknown';
  return Number(distance) * 1000 > range ? 'moved' : 'ok';
}
