import type { DateMode } from '../../ui';
import { type Choice, field, sameValue } from '../records';

type DataFormat = readonly [label?: string, value?: string] | { label?: string; value?: string };

/** One tab of the filter pop-up; the screen keeps the list and gets it back with every change. */
export interface FilterTab {
  title: string;
  /** The chosen records, or the start and end texts of a date tab. */
  chooseArr?: readonly (Choice | string)[];
  multiple?: boolean;
  clear?: boolean;
  /** This tab is in view. */
  choosed?: boolean;
  /** The tab last tapped carries its own title here, the others the empty text. */
  type?: string;
  dateType?: DateMode;
  dataFormat?: DataFormat;
  search?: boolean;
}

export interface CompleteTab extends FilterTab {
  chooseArr: readonly (Choice | string)[];
  multiple: boolean;
  clear: boolean;
  choosed: boolean;
  dataFormat: { label: string; value: string };
  search: boolean;
}

function completeFormat(format: DataFormat = {}): CompleteTab['dataFormat'] {
  const [label, value] = 'length' in format ? format : [format.label, format.value];
  return { label: label || 'label', value: value || 'value' };
}

/** Fresh copies with the defaults filled in and exactly one tab in view. */
export function completeTabs(tabs: readonly FilterTab[]): CompleteTab[] {
  const viewed = Math.max(
    0,
    tabs.findIndex(({ choosed }) => choosed),
  );
  return tabs.map((tab, index) => ({
    ...tab,
    chooseArr: [...(tab.chooseArr ?? [])],
    multiple: tab.multiple ?? true,
    clear: tab.clear ?? true,
    choosed: index === viewed,
    dataFormat: completeFormat(tab.dataFormat),
    search: tab.search ?? false,
  }));
}

export function viewedTab(tabs: readonly CompleteTab[]): CompleteTab | undefined {
  return tabs.find(({ choosed }) => choosed);
}

/** What a tab holds; a date that was cleared does not count. */
export function countOf({ chooseArr = [] }: FilterTab): number {
  return chooseArr.filter((chosen) => chosen !== '').length;
}

export const isSameChoice = (one: FilterTab['chooseArr'] = [], other: FilterTab['chooseArr'] = []): boolean =>
  one.length === other.length && one.every((chosen, place) => chosen === other[place]);

export type FilterValue = string | number;

/** The values of the chosen records, or the dates: what a request sends. */
export function valuesOf(tab: FilterTab): FilterValue[] {
  const { value } = completeFormat(tab.dataFormat);
  return (tab.chooseArr ?? []).map((chosen) => {
    const own = typeof chosen === 'string' ? chosen : field(chosen, value);
    return typeof own === 'number' ? own : String(own ?? '');
  });
}

export type FilterAction =
  | { do: 'view'; title: string; shown: readonly string[] }
  | { do: 'choose'; record: Choice }
  | { do: 'clear' }
  | { do: 'start' | 'end'; date: string; shown: readonly string[] }
  | { do: 'confirm'; shown: readonly string[] };

type FilterResult = { tabs: CompleteTab[] } | { refused: string };

function toggled(tab: CompleteTab, record: Choice): readonly (Choice | string)[] {
  const { value } = tab.dataFormat;
  const others = tab.chooseArr.filter(
    (chosen) => typeof chosen === 'string' || !sameValue(field(chosen, value), field(record, value)),
  );
  if (others.length < tab.chooseArr.length) return tab.multiple ? others : [];
  return tab.multiple ? [...tab.chooseArr, record] : [record];
}

/** The tab list after a tap in the pop-up. Dates compare as texts of one format. */
export function filterChange(tabs: readonly FilterTab[], action: FilterAction): FilterResult {
  const complete = completeTabs(tabs);
  const change = (chooseArr: (tab: CompleteTab) => readonly (Choice | string)[]) => ({
    tabs: complete.map((tab) => (tab.choosed ? { ...tab, chooseArr: chooseArr(tab) } : tab)),
  });
  switch (action.do) {
    case 'view':
      return {
        tabs: complete.map((tab) => {
          const choosed = tab.title === action.title;
          // Dates that were cleared go when their tab is left, or they would filter on unseen.
          const chooseArr = tab.choosed && tab.dateType ? [...action.shown] : tab.chooseArr;
          return { ...tab, chooseArr, choosed, type: choosed ? tab.title : '' };
        }),
      };
    case 'choose':
      return change((tab) => toggled(tab, action.record));
    case 'clear':
      return change(() => []);
    case 'start': {
      const end = action.shown[1] ?? '';
      if (end && action.date > end) return { refused: '开始时间需要小于结束时间！' };
      return change((tab) => (tab.multiple ? [action.date, end] : [action.date]));
    }
    case 'end': {
      const start = action.shown[0] ?? '';
      if (start && action.date < start) return { refused: '结束时间需要大于开始时间！' };
      return change(() => [start, action.date]);
    }
    case 'confirm':
      return change((tab) => (tab.dateType ? [...action.shown] : tab.chooseArr));
  }
}
