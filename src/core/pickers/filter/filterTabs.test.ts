/*
 * Checks the filter's tab list as plain data: which tab is in view, what an action does to its
 * choices, and what is sent and counted in the end. Most cases run a single tab through a list of
 * actions and compare either the choices left or the text of a refusal.
 */
import {
  completeTabs,
  countOf,
  type FilterAction,
  type FilterTab,
  filterChange,
  valuesOf,
} from './filterTabs';

/**
 * The ids are numbers; a case below taps the same person with the id '1' and expects a match.
 */
const zhou = { id: 1, name: '周建平' };
const lin = { id: 2, name: '林秀英' };
/**
 * The pair names the label field first, then the value field. `multiple` is not set and so counts
 * as true.
 */
const salesmen: FilterTab = { title: '业务员', dataFormat: ['name', 'id'], search: true };
/**
 * With `multiple` defaulting to true this is a range of start and end.
 */
const days: FilterTab = { title: '时间', dateType: 'date' };

/**
 * Feeds each result into the next action, as a screen does that keeps the list. A refusal stops
 * the run and is returned as its text.
 */
function chosenAfter(tab: FilterTab, ...actions: FilterAction[]) {
  // The tab need not be marked `choosed`: `completeTabs` puts the first one in view when none is,
  // so the actions reach it.
  let tabs: FilterTab[] = [tab];
  for (const action of actions) {
    const result = filterChange(tabs, action);
    if ('refused' in result) return result.refused;
    tabs = result.tabs;
  }
  return tabs[0]?.chooseArr;
}

// With two tabs marked, the first of them wins and the other loses its mark.
test.each<[string, FilterTab[], string[]]>([
  ['none chosen: the first', [salesmen, days], ['业务员']],
  [
    'two chosen: the first of them',
    [salesmen, { ...days, choosed: true }, { title: '仓库', choosed: true }],
    ['时间'],
  ],
])('one tab is in view: %s', (_case, tabs, viewed) => {
  expect(
    completeTabs(tabs)
      .filter(({ choosed }) => choosed)
      .map(({ title }) => title),
  ).toEqual(viewed);
});

test('a tapped tab carries its title as type, the others nothing', () => {
  // A partial match, because the tabs come back with their defaults filled in as well.
  expect(filterChange([salesmen, days], { do: 'view', title: '时间', shown: [] })).toMatchObject({
    tabs: [
      { title: '业务员', choosed: false, type: '' },
      { title: '时间', choosed: true, type: '时间' },
    ],
  });
});

// Dates compare as texts and strictly: '2024-03-06' after an end of '2024-03-05' is refused, the
// same day is accepted. A lone start yields ['2024-03-05', ''], keeping the end's place. In the
// case that goes to another tab, the title 业务员 is not in the list; the cleared dates are stored
// all the same, because the date tab was in view when the action came.
test.each<[string, FilterTab, FilterAction[], unknown]>([
  [
    'several',
    salesmen,
    [
      { do: 'choose', record: zhou },
      { do: 'choose', record: lin },
    ],
    [zhou, lin],
  ],
  [
    'one of several again, its id now a text',
    { ...salesmen, chooseArr: [zhou, lin] },
    [{ do: 'choose', record: { id: '1', name: '周建平' } }],
    [lin],
  ],
  [
    'another in a single choice',
    { ...salesmen, multiple: false, chooseArr: [zhou] },
    [{ do: 'choose', record: lin }],
    [lin],
  ],
  [
    'the same in a single choice',
    { ...salesmen, multiple: false, chooseArr: [zhou] },
    [{ do: 'choose', record: zhou }],
    [],
  ],
  ['清空', { ...salesmen, chooseArr: [zhou, lin] }, [{ do: 'clear' }], []],
  ['a start', days, [{ do: 'start', date: '2024-03-05', shown: [] }], ['2024-03-05', '']],
  [
    'an end on the same day',
    days,
    [{ do: 'end', date: '2024-03-05', shown: ['2024-03-05'] }],
    ['2024-03-05', '2024-03-05'],
  ],
  [
    'a start after the end',
    days,
    [{ do: 'start', date: '2024-03-06', shown: ['', '2024-03-05'] }],
    '开始时间需要小于结束时间！',
  ],
  [
    'an end before the start',
    days,
    [{ do: 'end', date: '2024-03-04', shown: ['2024-03-05'] }],
    '结束时间需要大于开始时间！',
  ],
  [
    'a single date',
    { ...days, multiple: false },
    [{ do: 'start', date: '2024-03-05', shown: [] }],
    ['2024-03-05'],
  ],
  [
    'a start cleared before 确认',
    { ...days, chooseArr: ['2024-03-01', '2024-03-05'] },
    [{ do: 'confirm', shown: ['', '2024-03-05'] }],
    ['', '2024-03-05'],
  ],
  [
    'a start cleared before another tab',
    { ...days, chooseArr: ['2024-03-01', '2024-03-05'] },
    [{ do: 'view', title: '业务员', shown: ['', '2024-03-05'] }],
    ['', '2024-03-05'],
  ],
  ['确认 on a choice tab', { ...salesmen, chooseArr: [zhou] }, [{ do: 'confirm', shown: [] }], [zhou]],
])('choosing %s', (_case, tab, actions, chosen) => {
  expect(chosenAfter(tab, ...actions)).toEqual(chosen);
});

test('requests get the values, badges the number of values', () => {
  // Values follow the order of choosing, read from the `id` field that the tab names.
  expect(valuesOf({ ...salesmen, chooseArr: [zhou, lin] })).toEqual([1, 2]);
  // The empty start stays in the request, or the end would move to the first place; the badge
  // skips it.
  expect(valuesOf({ ...days, chooseArr: ['', '2024-03-05'] })).toEqual(['', '2024-03-05']);
  expect(countOf({ ...days, chooseArr: ['', '2024-03-05'] })).toBe(1);
});
