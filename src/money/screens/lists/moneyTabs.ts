import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import type { FilterTabDef, FilterValue } from '@/core/pickers';

/** The filter tabs that the lists of money documents share. */

export function timeTab(from: 'today' | 'always'): FilterTabDef {
  const today = formatNow('yyyy-MM-dd');
  return { title: '时间', dateType: 'date', chooseArr: from === 'today' ? [today, today] : [] };
}

/** The days chosen there. One that was cleared asks for nothing. */
export const daysOf = ([startDate, endDate]: readonly FilterValue[] = []) => ({
  startDate: startDate || undefined,
  endDate: endDate || undefined,
});

/** Choices with an `id` and a `name` that are looked for by a keyword. */
export function searchedTab(
  title: string,
  ask: (keyword?: string) => ReturnType<NonNullable<FilterTabDef['load']>>,
): FilterTabDef {
  return {
    title,
    dataFormat: ['name', 'id'],
    search: true,
    load: (keyword) => ask(keyword || undefined),
  };
}

export const staffTab = (title: string, jobTitleType?: -1) =>
  searchedTab(title, async (keyword) => {
    const { code, item } = await apiRequest('/common/company/worker/list', { jobTitleType, keyword });
    return code === 0 ? (item ?? []) : undefined;
  });

export const cashAccountTab: FilterTabDef = {
  title: '账户简称',
  dataFormat: ['shortName', 'id'],
  multiple: false,
  load: async () => (await apiRequest('/common/company/cash/account/list', {})).item,
};

export const stateTab = (title: string, states: readonly { id: number; name: string }[]): FilterTabDef => ({
  title,
  dataFormat: ['name', 'id'],
  multiple: false,
  choices: states,
});
