import type { FilterTabDef } from '@/core/pickers';
import { getCkList, getYwyList } from '@/offline_store';

/** The filter tab of salesmen or buyers. */
export const offlineWorkerTab = <const Title extends string>(title: Title): FilterTabDef<Title> => ({
  title,
  dataFormat: ['name', 'id'],
  search: true,
  load: (keyword) => getYwyList({ jobTitleType: -1, keyword }),
});

export const offlineWarehouseTab = <const Title extends string>(title: Title): FilterTabDef<Title> => ({
  title,
  dataFormat: ['name', 'id'],
  load: () => getCkList(),
});
