export { RecordCard, type RecordFacts } from './RecordCard';
export type { CardFact } from './RecordFact';
export { RecordList, type RecordsQuery, type RowTools } from './RecordList';
export { RecordViews } from './RecordViews';
export {
  deleteDocument,
  offerActions,
  type RecordAction,
  removeDocument,
  usualActions,
} from './recordActions';
export type { KeptFilters } from './useKeptFilters';
export { useRowActions } from './useRowActions';
export { useSums } from './useSums';
