export { GrowingListView } from './GrowingListView';
export { ListSearch } from './ListSearch';
export type { GrowingListConfig, ListQuery } from './listConfig';
export { type GrowingList, useGrowingList } from './useGrowingList';
