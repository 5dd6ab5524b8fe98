export { GrowingListView } from './GrowingListView';
export {
  type GrowingList,
  type GrowingListConfig,
  type ListPage,
  type ListQuery,
  useGrowingList,
} from './useGrowingList';
export { useGrowthByScroll } from './useGrowthByScroll';
