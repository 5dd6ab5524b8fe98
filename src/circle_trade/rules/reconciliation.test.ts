/*
 * Pins down the sums and wordings of the reconciliation helpers, and the supplier's achievement
 * rate, with literal inputs and results; no case depends on another.
 */
import { listedStatus, monthStatus, sumOf, usedGoods, usedMoney } from './reconciliation';
import { achievementRate } from './supplier';

test('balances add up to the cent, and what was used is what is missing', () => {
  expect(sumOf({ id: 1, lastMoney: 100, lastCost: '20.5', lastOrientMoney: 0.12 })).toBe(120.62);
  expect(sumOf({ id: 1 })).toBe(0);
  expect(usedMoney(100, '80')).toBe(20);
});

test.each([
  [10.5, 3, 7],
  [3, 10.5, -7],
  ['4.3', '0.3', 4],
])('%p goods of which %p are left: %p used', (number, lastNumber, used) =>
  expect(usedGoods({ goodsId: 1, number, lastNumber })).toBe(used),
);

test('the list and the month have words of their own', () => {
  expect([2, 5, undefined].map((status) => listedStatus(status))).toEqual(['已对账', '草稿', '草稿']);
  expect([2, 5].map((status) => monthStatus(status))).toEqual(['对账符合', '对账不符合']);
});

// A missing target counts as 1, so 50 / (1 * 100) gives 0.50; a target of 0 divides to Infinity,
// which is shown as 0.00.
test.each([
  [26500, 4, '66.25'],
  [undefined, 4, '0.00'],
  [50, undefined, '0.50'],
  [50, 0, '0.00'],
])('an achievement of %p against a target of %p: %p', (achievement, targetMoney, rate) =>
  expect(achievementRate({ id: 1, achievement, targetMoney })).toBe(rate),
);
