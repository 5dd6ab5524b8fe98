/*
 * Checks the rules for a distributor's application from the steps its state allows, through
 * prices, rounds and the entry form, to the booking of the money. The entry tests build their
 * state by passing the result of one rule to the next, as opening, adding stores and making the
 * body do. One fixture of an activity serves them all and is not changed.
 */
import { distributorSteps } from './application';
import { type Booking, bookingProblems, leadingAmount } from './booking';
import { currentRound } from './checkRound';
import {
  bandPrice,
  composedName,
  distributorBody,
  distributorProblems,
  monthEnd,
  newDistributorEntry,
  openedEntry,
  typedForm,
  withCustomer,
  withStores,
} from './entry';

/**
 * Style 71 has no price bands, so that a form of type 2 ends up without a price.
 */
const activity = {
  id: 7,
  name: '夏季堆头',
  startDate: '2026-01-01',
  endDate: '2026-12-31',
  displayStyles: [
    { id: 70, displayTypeId: 1, displayTypeName: '堆头', price: [{ areaMin: 0, areaMax: 100, money: 5 }] },
    { id: 71, displayTypeId: 2, displayTypeName: '吊旗' },
  ],
};

// A missing state is not the same as 0: it offers nothing, while 0 can be edited.
test.each([
  [undefined, ''],
  [0, 'edit'],
  [1, 'edit reply'],
  [2, 'check audit book'],
  [3, 'check audit book'],
  [4, ''],
])('an application in state %s offers %s', (status, steps) => {
  // Only the names of the open steps are joined, in the key order of the returned object.
  const offered = Object.entries(distributorSteps(status)).filter(([, on]) => on);
  expect(offered.map(([name]) => name).join(' ')).toBe(steps);
});

const bands = [
  { areaMin: 0, areaMax: 100, money: 5 },
  { areaMin: 100, areaMax: 200, money: 8 },
];
// 100 is the upper limit of one band and the lower limit of the next, and both exclude it, so the
// first price applies as it does for 300.
test.each([
  [50, 5],
  [150, 8],
  [100, 5],
  [300, 5],
  [undefined, 5],
])('a store of %s square metres pays %s', (area, money) => {
  expect(bandPrice(bands, area)).toBe(money);
});

test.each([
  ['2024-02', '2024-02-29'],
  ['2023-02', '2023-02-28'],
  ['2026-04', '2026-04-30'],
  ['2026-12', '2026-12-31'],
])('%s ends on %s', (month, end) => expect(monthEnd(month)).toBe(end));

test('the first round that holds the day counts', () => {
  const rounds = [
    { indx: 4, startDate: '1', endDate: '20' },
    { indx: 5, startDate: 10, endDate: 24 },
  ];
  // Day 15 lies in both rounds and takes the first, 21 only in the second, and 25 in none.
  expect([15, 20, 21, 25].map((day) => currentRound(rounds, day)?.indx)).toEqual([4, 4, 5, undefined]);
});

test('a form keeps its name when its programme no longer has the type, and stores keep what they held', () => {
  const stored = {
    id: 3,
    displayId: 7,
    customerId: 9,
    customerName: '金穗',
    salesmanId: 2,
    departId: 4,
    name: '旧名称',
    startTime: '2026-02-01',
    endTime: '2026-02-28',
    displaySalesmanVoList: [
      {
        id: 30,
        salesroomCompanyId: 11,
        displayApplyStyleVoList: [
          { id: 300, displayTypeId: 99, displayTypeName: '旧架', price: 6, displayNumber: 2 },
        ],
      },
    ],
  };
  // Opening gives each store and form a new random key, which must be gone again from the body
  // below.
  const entry = openedEntry(stored, activity);
  const chosen = [11, 12].map((id) => ({ id, name: `店${id}` }));
  const stores = withStores(entry.stores, chosen);
  const body = distributorBody({ ...entry, stores }, 2, [{ id: 2, salePartmentId: 1 }], 3);
  // Department 4 comes from the stored application; the 1 of the worker would count only if it had
  // none. The end is computed anew from the month.
  expect(body).toMatchObject({ id: 3, departId: 4, startTime: '2026-02-01', endTime: '2026-02-28' });
  expect(body.displaySalesmanVoList).toEqual([
    { ...stored.displaySalesmanVoList[0] },
    { salesroom: '店12', salesroomCompanyId: 12, displayApplyStyleVoList: [] },
  ]);
});

/**
 * The form as it was when the customer was asked for. It has a name already, so a name that is
 * merely present must not pass for one typed since.
 */
const asked = { ...newDistributorEntry, activity, month: '2026-02', name: '旧名称', salesman: { id: 2 } };
const customer = { id: 9, name: '金穗' };
// Each row gives what was entered in the meantime and what must result. "端午" differs both from the
// old name and from a composed one, so it stays; otherwise the name is composed anew, with the
// month as it is now. Salesman 3 stays because he replaced 2, else the customer's own, 5, takes
// over.
test.each([
  ['nothing', {}, { name: '夏季堆头金穗2026-02', salesman: { id: 5 } }],
  ['a name', { name: '端午' }, { name: '端午', salesman: { id: 5 } }],
  ['a salesman', { salesman: { id: 3 } }, { name: '夏季堆头金穗2026-02', salesman: { id: 3 } }],
  ['a month', { month: '2026-03' }, { name: '夏季堆头金穗2026-03', salesman: { id: 5 } }],
])('a customer who arrives after %s was entered leaves it as it is', (_, since, left) => {
  // The result holds only customer, salesman and name, so the caller has to merge it into the
  // entry.
  expect(withCustomer({ ...asked, ...since }, asked, customer, { id: 5 })).toEqual({ customer, ...left });
});

test('a save names all that is missing, also a display without a price', () => {
  expect(distributorProblems(newDistributorEntry).map(({ text }) => text)).toEqual([
    '请选择陈列活动',
    '请选择客户',
    '请输入陈列名称',
    '请输入陈列时间',
    '请输入陈列门店',
  ]);
  const form = { key: 'a', displayNumber: '2' };
  // Both forms have a number, so only the missing price of "b" can make one incomplete.
  const forms = [typedForm(form, 1, activity, 50), typedForm({ ...form, key: 'b' }, 2, activity, 50)];
  const entry = {
    activity,
    customer: { id: 1, name: '金穗' },
    month: '2026-02',
    name: '',
    stores: [{ key: 's', forms }],
  };
  const name = composedName(entry);
  expect(name).toBe('夏季堆头金穗2026-02');
  expect(distributorProblems({ ...entry, name })).toEqual([
    { field: 'b', text: '陈列形式必须填写价格和数量并不能为空!' },
  ]);
});

// Text after the amount is dropped if it has no digits, and the amount is rounded to two decimals.
// Text in front of it leaves nothing to read.
test.each([
  ['100元', 100],
  ['12.345', 12.35],
  ['1,200', Number.NaN],
  ['1 200', Number.NaN],
  ['元100', Number.NaN],
  ['', Number.NaN],
])('"%s" books %s', (typed, amount) => expect(leadingAmount(typed)).toBe(amount));

// Only the first problem is compared, and undefined means that there is none. "1,200" starts like
// a number but can't be read, so it gets a text of its own, while an empty amount is treated like
// 0. Way 2 is not offered and counts as not chosen.
test.each([
  [{ way: 1, amount: '0.5' }, undefined],
  [{ way: 1, amount: '0' }, '没有上账金额小于等于0'],
  [{ way: 1, amount: '-3' }, '没有上账金额小于等于0'],
  [{ way: 1, amount: '' }, '没有上账金额小于等于0'],
  [{ way: 3, amount: '1,200' }, '上账金额无法识别，请只输入数字'],
  [{ amount: '5' }, '请选择上账方式'],
  [{ way: 2, amount: '5' }, '请选择上账方式'],
] satisfies [Booking, string | undefined][])('booking %j', (booking, problem) =>
  expect(bookingProblems(booking)[0]?.text).toBe(problem),
);
