import { auditKinds } from './auditKinds';
import { extendCatalogue } from './extendCatalogue';
import { isNewer } from './isNewer';
import { mayOpen } from './mayOpen';
import { menuCatalogue } from './menuCatalogue';
import { mineShows } from './mineMenu';
import { pairCells } from './pairCells';
import { pruneFavourites } from './pruneFavourites';
import { monthMeasures, rewardTotals, salesRows, shownMeasure, todayMeasures } from './rewards';

const none = new Set<string>();

describe('mayOpen', () => {
  const visit = { key: '拜访', name: '拜访线路' };
  test.each<[string, Parameters<typeof mayOpen>, boolean]>([
    ['an entry without a type needs a grant', [visit, { companyId: 1 }, none], false],
    ['a granted key', [visit, {}, new Set(['拜访'])], true],
    ['a granted route does not count for the editor', [visit, {}, new Set(['拜访线路'])], false],
    [
      'a granted route counts for the applications tab',
      [visit, {}, new Set(['拜访线路']), { byRoute: true }],
      true,
    ],
    ['type 1 with a company', [{ key: 'a', menuType: 1 }, { companyId: 7 }, none], true],
    ['type 1 without one', [{ key: 'a', menuType: 1 }, { companyId: 0 }, none], false],
    ['type 0 without a company', [{ key: 'a', menuType: 0 }, {}, none], true],
    ['type 0 with one', [{ key: 'a', menuType: 0 }, { companyId: 7 }, none], false],
    ['type 2 always', [{ key: 'a', menuType: 2 }, {}, none], true],
    ['the guide waits for the grants', [{ key: 'a', menuType: 2 }, {}, none, { needGrants: true }], false],
  ])('%s', (_, input, allowed) => {
    expect(mayOpen(...input)).toBe(allowed);
  });
});

test.each<[string, Parameters<typeof mineShows>, boolean]>([
  ['a row for everybody', [{}, {}, 0], true],
  ['a row for users, signed out', [{ menuType: 2 }, { companyId: 7 }, 1], false],
  ['a row for users, signed in', [{ menuType: 2 }, { loginPhone: '138' }, 1], true],
  ['a company row without a company', [{ menuType: 1 }, { loginPhone: '138', companyId: 0 }, 1], false],
  ['a company row with one', [{ menuType: 1 }, { loginPhone: '138', companyId: 7 }, 0], true],
  ['the way to a company, with one', [{ menuType: 0 }, { loginPhone: '138', companyId: 7 }, 1], false],
  ['an online row before the first report', [{ online: true }, {}, ''], false],
  ['an online row with the network up', [{ online: true }, {}, 1], true],
])('mine tab: %s', (_, input, shown) => {
  expect(mineShows(...input)).toBe(shown);
});

test('the catalogue names every function once', () => {
  const keys = menuCatalogue.flatMap(({ items }) => items.map(({ key }) => key));
  expect(keys).toEqual([...new Set(keys)]);
});

test('functions that only the service knows join the group of their parent', () => {
  const granted = [
    { id: 9, pid: 3, url: '新功能', title: '新功能二' },
    { id: 3, pid: 0, url: 'sub40', title: '销售' },
    { id: 4, url: '顶层', title: '顶层' },
    { id: 5, pid: 3, url: '拜访线路', title: '已有的路由' },
    { id: 6, pid: 9, url: '孙子', title: '父项不是分组' },
    { id: 7, pid: 3, url: '新功能', title: '重复' },
    { id: 8, pid: 3, url: '电脑端功能', title: '没有页面' },
  ];
  const extended = extendCatalogue(menuCatalogue, granted, (route) => route !== '电脑端功能');
  const added = { key: '新功能', name: '新功能', icon: 'xs15', text: '新功能二' };
  expect(extended).toEqual(
    menuCatalogue.map((group) =>
      group.key === 'sub40' ? { ...group, items: [...group.items, added] } : group,
    ),
  );
});

test('favourites lose what is no longer granted, and only those of the user', () => {
  const sale = { key: '新增销售单', name: '新增销售单', icon: 'xs1', text: '新增销售单' };
  const visit = { key: '拜访', name: '拜访线路', icon: 'xs10', text: '拜访' };
  const store = { 138: [visit, sale], 139: [sale] };
  const user = { loginPhone: '138', companyId: 1 };
  expect(pruneFavourites(store, user, new Set(['拜访线路']), true)).toEqual({
    store: { 138: [visit], 139: [sale] },
    kept: [visit],
  });
  expect(pruneFavourites(store, user, new Set(['拜访线路']), false).kept).toEqual([]);
  expect(pruneFavourites({}, user, none, true).store).toEqual({ 138: [] });
});

test.each([
  ['1.2.8', true],
  ['1.2.100', false],
  ['1.2.74', false],
  ['', false],
  [undefined, false],
  [2, false],
])('release %p is newer than 1.2.74: %p', (released, newer) => {
  expect(isNewer(released, '1.2.74')).toBe(newer);
});

describe('incentive figures', () => {
  const today = [
    { salesVolume: '100.125', flowVolume: 0.2, salesReward: 5, flowReward: 2, promoteReward: 1.25 },
    { visitNumber: 3, visitReward: 0.5, salesVolume: 0 },
    {},
  ];
  test("flow goods count in the sales figure, not in the day's total", () => {
    expect(todayMeasures.slice(0, 3).map((measure) => shownMeasure(measure, today))).toEqual([
      { value: 100.33, reward: 7 },
      { value: 0, reward: 1.25 },
      { value: 3, reward: 0.5 },
    ]);
    expect(rewardTotals(todayMeasures, today)).toBe(6.75);
    expect(salesRows([{ workerName: '李', salesVolume: 1.00005, salesReward: 1, flowReward: 0.5 }])).toEqual([
      { workerName: '李', salesVolume: 1, salesReward: 1.5, flowReward: 0.5 },
    ]);
  });
  test('a figure whose reply has not come is no zero, and no total', () => {
    const [sales] = todayMeasures;
    const replies = [undefined, { visitReward: 1 }, {}];
    expect(sales && shownMeasure(sales, replies)).toEqual({ value: '–', reward: '–' });
    expect(rewardTotals(todayMeasures, replies)).toBe('–');
  });
  test('an amount of one part is rounded once', () => {
    expect(shownMeasure({ label: '退货(元)', part: 0, field: 'a' }, [{ a: 12.34496 }]).value).toBe(12.34);
  });
  test("the month's total counts the reward for display photos", () => {
    expect(rewardTotals(monthMeasures, [{ saleReward: 1, xx: 2.5 }])).toBe(3.5);
  });
});

describe('documents waiting for audit', () => {
  const kind = (label: string) => auditKinds.find((one) => one.label === label) ?? auditKinds[0];
  const shown = (label: string, cell: string, value: number | undefined) =>
    kind(label)
      ?.cells.find((one) => one.label === cell)
      ?.show?.(value);

  test.each<[string, string[][]]>([
    [
      '销售出库单',
      [
        ['客户名称'],
        ['单据时间', '单号'],
        ['业务员', '数量'],
        ['金额', '出库仓库'],
        ['制单人', '出库人'],
        ['结算方式', '销售类型'],
        ['结算状态'],
      ],
    ],
    ['收款', [['客户', '单号'], ['金额', '单据时间'], ['收款人']]],
  ])('%s: cells in lines', (label, lines) => {
    expect(pairCells(kind(label)?.cells ?? []).map((line) => line.map((cell) => cell.label))).toEqual(lines);
  });
  test('a cell before a full line stands alone', () => {
    expect(pairCells([{ n: 1 }, { n: 2, full: true }, { n: 3 }]).map((line) => line.length)).toEqual([
      1, 1, 1,
    ]);
  });
  test.each([
    ['购货退货单', '结算状态', undefined, '待结算'],
    ['购货退货单', '结算状态', 3, '已结算'],
    ['销货退货单', '结算状态', 1, ''],
    ['销货退货单', '结算状态', 3, '待结算'],
    ['销售出库单', '结算状态', 3, '待结算'],
    ['销售出库单', '金额', 12.346, 12.35],
  ])('%s, %s %p reads %p', (label, cell, value, text) => {
    expect(shown(label, cell, value)).toBe(text);
  });
  test('an out-bound row is audited by its out-bound document', () => {
    expect(kind('销售出库单')?.idOf({ id: 3, outboundId: 57 })).toBe(57);
    expect(kind('销售出库单')?.idOf({ id: 3 })).toBe(0);
  });
});
