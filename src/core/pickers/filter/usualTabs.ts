import type { ApiResult } from '../../api';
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
    load: (keyword) => ask(keyword || undefined),
  };
}

/** Any of a few states. */
export const statesTab = <const Title extends string>(
  title: Title,
  choices: readonly { id: number | string; name: string }[],
): FilterTabDef<Title> => ({ title, dataFormat: ['name', 'id'], choices });

/** One of a few states. */
export const stateTab = <const Title extends string>(...tab: Parameters<typeof statesTab<Title>>) => ({
  ...statesTab(...tab),
  multiple: false,
});

const all = { id: '', name: '全部' };

/** One of a few states, or all of them as at first. */
export const stateOrAllTab = <const Title extends string>(
  title: Title,
  choices: Parameters<typeof statesTab>[1],
) => ({ ...stateTab(title, [all, ...choices]), chooseArr: [all] });

/** A first and a last day. */
export const daysTab = <const Title extends string>(
  title: Title,
  chooseArr: readonly string[] | (() => readonly string[]) = [],
): FilterTabDef<Title> => ({ title, dateType: 'date', chooseArr });

/** The days chosen there. One that was cleared asks for nothing. */
export const daysOf = ([startDate, endDate]: readonly FilterValue[] = []) => ({
  startDate: startDate || undefined,
  endDate: endDate || undefined,
});
