export { checkPosition } from './checkPosition';
export {
  fixHere,
  getCurrentPosition,
  type LocatedFix,
  locate,
  stopWatchPosition,
  watchPosition,
  withAddress,
} from './currentPosition';
export { getDistanceNum, type PointText } from './getDistanceNum';
export { LinkToGd } from './LinkToGd';
export { routeToPlace, showPlace } from './placeActions';
export { positionText, readPosition } from './positionText';
export { refusePosition, useHeldPosition } from './useHeldPosition';
