export { checkPosition, type PositionState } from './checkPosition';
export {
  type CurrentPosition,
  getCurrentPosition,
  type LocatedFix,
  stopWatchPosition,
  type WatchHandle,
  watchPosition,
} from './currentPosition';
export { getDistanceNum, type PointText } from './getDistanceNum';
export { LinkToGd } from './LinkToGd';
export { PositionActions, usePlaceActions } from './PositionActions';
export { positionText, readPosition } from './positionText';
export { type HeldPosition, useHeldPosition } from './useHeldPosition';
