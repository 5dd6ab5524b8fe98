export { GrowingListView } from './GrowingListView';
export { ListSearch } from './ListSearch';
export {
  type GrowingList,
  type GrowingListConfig,
  type ListPage,
  type ListQuery,
  type LoadCause,
  useGrowingList,
} from './useGrowingList';
export { useGrowthByScroll } from './useGrowthByScroll';
