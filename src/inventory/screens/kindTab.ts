import type { FilterTabDef } from '@/core/pickers';
import { takeKinds } from '../rules/taking/stockTake';

/** What a filter starts with. */
export const every = { label: '全部', value: '' };

/** Filters stock takes and their tasks by kind. */
export const kindTab: FilterTabDef<'盘点类型'> = {
  title: '盘点类型',
  multiple: false,
  clear: false,
  chooseArr: [every],
  choices: [every, { label: '盘点', value: '1' }, { label: '清点', value: '2' }],
};

export const kindFact = (kind: number | undefined) => ({
  label: '盘点类型：',
  value: kind === takeKinds.whole ? '清点' : '盘点',
  as: 'word' as const,
});
