export { checkPosition, type PositionState } from './checkPosition';
export { getCurrentPosition, type LocatedFix, stopWatchPosition, watchPosition } from './currentPosition';
export { getDistanceNum, type PointText } from './getDistanceNum';
export { LinkToGd } from './LinkToGd';
export { PositionActions } from './PositionActions';
export { routeToPlace, showPlace } from './placeActions';
export { positionText, readPosition } from './positionText';
export { useHeldPosition } from './useHeldPosition';
