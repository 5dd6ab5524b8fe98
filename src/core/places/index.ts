export { type Distant, nearestFirst, withDistance } from './distance';
export { PlaceCard, type PlaceFacts } from './PlaceCard';
export { standsFarFrom } from './standsFarFrom';
export { useFirstFix } from './useFirstFix';
