import { stateOrAllTab } from '@/core/pickers';
import { takeKinds } from '../rules/taking/stockTake';

/** Filters stock takes and their tasks by kind. */
export const kindTab = {
  ...stateOrAllTab('盘点类型', [
    { id: '1', name: '盘点' },
    { id: '2', name: '清点' },
  ]),
  clear: false,
};

export const kindFact = (kind: number | undefined) => ({
  label: '盘点类型：',
  value: kind === takeKinds.whole ? '清点' : '盘点',
  as: 'word' as const,
});
