export { byTens, quiet, whileTyping } from './behaviours';
export { GrowingListView } from './GrowingListView';
export { ListSearch } from './ListSearch';
export type { GrowingListConfig, ListBehaviour, ListQuery } from './listConfig';
export { openEnded } from './openEnded';
export { idOf, rowKeys } from './rowKeys';
export { type GrowingList, useGrowingList } from './useGrowingList';
