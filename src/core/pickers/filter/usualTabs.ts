import { type ApiResult, listOf } from '../../api';
import { formatNow } from '../../dates';
import type { Choice } from '../records';
import type { FilterValue } from './filterTabs';
import type { FilterTabDef } from './useFilterTabs';

/** Records with an `id` and a `name` that are looked for by a keyword. A refusal keeps those that are there. */
export function searchedTab<const Title extends string>(
  title: Title,
  ask: (keyword?: string) => Promise<ApiResult<Choice[]>>,
): FilterTabDef<Title> {
  return {
    title,
    dataFormat: ['name', 'id'],
    search: true,
    load: (keyword) => listOf(ask(keyword || undefined)),
  };
}

/** One of a few states. */
export const stateTab = <const Title extends string>(
  title: Title,
  states: readonly { id: number | string; name: string }[],
): FilterTabDef<Title> => ({
  title,
  dataFormat: ['name', 'id'],
  multiple: false,
  choices: states,
});

export function timeTab(from: 'today' | 'always'): FilterTabDef<'时间'> {
  const today = formatNow('yyyy-MM-dd');
  return { title: '时间', dateType: 'date', chooseArr: from === 'today' ? [today, today] : [] };
}

/** The days chosen there. One that was cleared asks for nothing. */
export const daysOf = ([startDate, endDate]: readonly FilterValue[] = []) => ({
  startDate: startDate || undefined,
  endDate: endDate || undefined,
});
