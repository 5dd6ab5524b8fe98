import type { FilterTab } from '../pickers';
import { keptChoice, keptSearch } from './keptSearch';

const places = { djlx: '单据类型', djzts: '单据状态', sjs: '单据时间' };
const returns = { id: 4, name: '销售退货单' };
const draft = { id: '0', name: '草稿' };

test.each<[string, FilterTab['chooseArr'], unknown]>([
  ['one record alone', [returns], returns],
  ['an empty record where nothing is chosen', [], {}],
])('a tab of one choice keeps %s', (_case, chosen, stored) => {
  const tabs: FilterTab[] = [
    { title: '单据类型', multiple: false, chooseArr: chosen },
    { title: '单据状态', chooseArr: [draft] },
    { title: '单据时间', dateType: 'date', chooseArr: ['2024-03-01', ''] },
  ];
  const kept = JSON.parse(JSON.stringify(keptSearch(places, '纸', tabs)));
  expect(kept).toEqual({ djlx: stored, djzts: [draft], sjs: ['2024-03-01', ''], value: '纸' });
  expect(Object.keys(places).map((field) => keptChoice(kept[field]))).toEqual(
    tabs.map(({ chooseArr }) => chooseArr),
  );
});

test('a field that was never stored leaves its tab alone', () => {
  expect(keptChoice(undefined)).toBeUndefined();
  expect(keptChoice(null)).toBeUndefined();
});
