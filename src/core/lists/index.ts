export { GrowingListView } from './GrowingListView';
export { ListSearch } from './ListSearch';
export { type GrowingList, type GrowingListConfig, type ListQuery, useGrowingList } from './useGrowingList';
export { useGrowthByScroll } from './useGrowthByScroll';
export { useHeldPlace } from './useHeldPlace';
