/*
 * Exercises the rules of retail applications from entry to settlement: which state and steps a row
 * offers, which months may be checked, how store size sets prices, what is sent or reported as
 * missing, and what a month's inspections add up to. The fixtures for style, programme and row are
 * shared, and tests copy them with changes rather than altering them.
 */
import { monthProblem, type RetailRow, retailState, retailSteps } from './application';
import {
  bandPrice,
  type EntryForm,
  formOfStyle,
  newRetailEntry,
  retailBody,
  retailProblems,
  withCustomer,
} from './entry';
import { awaitsAudit, detailCounts, hasNothingToSettle, settledMoney, settlementCounts } from './settlement';

const style = {
  id: 70,
  displayTypeId: 1,
  displayTypeName: '堆头',
  price: [{ areaMin: 0, areaMax: 100, money: 5 }],
};
const activity = {
  id: 7,
  name: '门店堆头',
  startDate: '2026-01-01',
  endDate: '2026-12-31',
  displayStyles: [style],
};

/**
 * Runs from March to May 2026, the range that the month checks below rely on.
 */
const row = (own: Partial<RetailRow>): RetailRow => ({
  id: 1,
  customerId: 1,
  customerName: '',
  displayName: '',
  startDate: '2026-03-10',
  endDate: '2026-05-10',
  settleDate: '',
  ...own,
});
/**
 * Arguments follow the path of a display: displayed, inspected, audited, settled. Those left out
 * stay undefined, which is not the same as 0 for the inspections.
 */
const counts = (
  displayNumber?: number,
  inspectNumber?: number,
  auditNumber?: number,
  settleNumber?: number,
) => ({
  displayNumber,
  inspectNumber,
  auditNumber,
  settleNumber,
});

// With counts 3, 2, 2, 2 one display still lacks its inspection, so only checking is offered. With
// 3, 3 and no audits, all three wait for audit, which opens both checking and settling. Status 3
// still counts as running, but its equal counts leave nothing to do.
test.each([
  [{ status: 0 }, '草稿', 'edit'],
  [{ status: 1 }, '待确认', 'reply'],
  [{ status: 2 }, '待审核', 'check'],
  [{ status: 2, ...counts(3, 2, 2, 2) }, '待审核', 'check'],
  // Before the first audit the service has no number of audits.
  [{ status: 2, ...counts(3, 3) }, '待审核', 'check settle'],
  [{ status: 2, ...counts(3, 3, 3, 0) }, '待审核', 'settle'],
  [{ status: 2, settleStatus: 4, ...counts(3, 3, 3, 3) }, '已结算', ''],
  [{ status: 3, ...counts(3, 3, 3, 3) }, '其他', ''],
  [{}, '其他', ''],
])('an application with %j', (own, state, steps) => {
  // The names come in the order in which `retailSteps` lists them, so 'check settle' depends on
  // that order.
  const offered = Object.entries(retailSteps(row(own))).filter(([, on]) => on);
  expect([retailState(own), offered.map(([name]) => name).join(' ')]).toEqual([state, steps]);
});

// The first and last months count as a whole, although the application starts and ends on the
// 10th.
test.each([
  ['2026-02', '还没有到检核年月，不能检核！'],
  ['2026-03', undefined],
  ['2026-05', undefined],
  ['2026-06', '已超出检核年月，不能检核！'],
])('a check in %s', (month, problem) => expect(monthProblem(month, row({}))).toBe(problem));

test('the price is that of the first band that begins below the size of the store', () => {
  const rising = [0, 100, 200].map((areaMin) => ({ areaMin, money: areaMin + 1 }));
  expect([0, undefined, 100, 500].map((area) => bandPrice(rising, area))).toEqual([1, 1, 1, 1]);
  // Listed from the largest down, the bands price by size: 150 passes over 200 and takes 100. A
  // store of exactly 200 does so too, since a band must begin below the size.
  expect([150, 200, 250].map((area) => bandPrice([...rising].reverse(), area))).toEqual([101, 101, 201]);
  expect(bandPrice([], 50)).toBeUndefined();
});

test('another customer brings the prices of his store, except for those that were typed', () => {
  const bands = [200, 0].map((areaMin) => ({ areaMin, money: areaMin + 1 }));
  const sized = { ...style, price: bands };
  // At size 50 the band from 0 applies, so this form starts with price 1.
  const form = formOfStyle(sized, 50);
  const entry = {
    ...newRetailEntry('2026-03-18'),
    activity: { ...activity, displayStyles: [sized] },
    customer: { id: 1, area: 50 },
    forms: [form, { ...form, key: 'b', displayTypePrice: '9' }],
  };
  // The first form still has the band's price of 1 and moves to 201; '9' differs from 1 and stays.
  const { customer, forms } = withCustomer(entry, entry, { id: 2, area: 300 });
  expect(customer.id).toBe(2);
  expect(forms.map(({ displayTypePrice }) => displayTypePrice)).toEqual([201, '9']);
});

test('a new form travels without the id and prices of its style; each missing field is named', () => {
  const form: EntryForm = formOfStyle(style, 50);
  const entry = {
    ...newRetailEntry('2026-03-18'),
    activity,
    customer: { id: 1, name: '金穗' },
    payType: 1,
    forms: [form, { ...form, key: 'b', displayTypeNumber: 0 }],
  };
  expect(retailBody(entry, 0).retailDisplayStyleVoList[0]).toEqual({
    displayTypeId: 1,
    displayTypeName: '堆头',
    displayTypeNumber: 1,
    displayTypePrice: 5,
  });
  // The head is complete, so just the forms report: the first lacks its position, the second its
  // number and position.
  expect(retailProblems(entry).map(({ text }) => text)).toEqual([
    '请输入陈列位置',
    '请输入陈列数量',
    '请输入陈列位置',
  ]);
  // The text '0' is not empty and passes as a number of displays, unlike the number 0 above.
  const zero = { ...form, displayTypeNumber: '0', displayTypePosition: '门口' };
  expect(retailProblems({ ...entry, forms: [zero] })).toEqual([]);
});

test('only displays that passed are paid, and none while one waits', () => {
  const rows = [1, 2, 3, 3, 4, 5].map((status, id) => ({
    id,
    code: `X_${id}`,
    status,
    money: '0.1',
  }));
  // The same rows count differently: the settlement leaves out the unchecked display, while the
  // detail counts all six and takes the rejected one as settled.
  expect(settlementCounts(rows)).toEqual({ checked: 5, audited: 4, toSettle: 2 });
  expect(detailCounts(rows)).toEqual({ checked: 6, audited: 4, settled: 2 });
  // Without the first two rows no status is below 3, so nothing waits. The money is that of the
  // two rows in status 3, 0.1 each.
  expect([awaitsAudit(rows), awaitsAudit(rows.slice(2)), settledMoney(rows)]).toEqual([true, false, 0.2]);
});

test.each([
  ['nothing was displayed', [], true],
  ['all is paid', [4, 5], true],
  ['all was rejected', [5, 5], false],
  ['something passed', [3, 4], false],
])('a month in which %s', (_, states, nothing) => {
  expect(hasNothingToSettle(states.map((status, id) => ({ id, code: '', status })))).toBe(nothing);
});
