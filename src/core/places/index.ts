export { type Distant, nearestFirst, withDistance } from './distance';
export { PlaceCard, type PlaceFacts } from './PlaceCard';
export { useFirstFix } from './useFirstFix';
