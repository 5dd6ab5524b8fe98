/*
 * Checks which kind a coupon has in each tab of the four coupon screens. Every case builds one
 * coupon, runs the `kind` of all tabs of a screen against a fixed day, and compares the results in
 * tab order, with undefined where the coupon is not listed.
 */
import { type Coupon, couponCentre, couponHistory, myCoupons, supplierCoupons } from './coupon';

/**
 * Fixed so that the limits can be worked out: three days back is 2026-02-26, still new, and three
 * days on is 2026-03-04, the last end date that counts as ending soon.
 */
const today = '2026-03-01';
/**
 * The default day of receipt is older than three days, which keeps a coupon out of the first tab
 * of `myCoupons` unless a case gives a later one.
 */
const coupon = (endDate: string, status?: number, received = '2026-02-10'): Coupon => ({
  id: 1,
  couponBatchId: 1,
  supplierOnlineId: 1,
  startDate: '2026-01-01',
  endDate,
  status,
  receiveTime: `${received} 08:00:00`,
});

const screens = { myCoupons, couponHistory, couponCentre, supplierCoupons };

/** The kind in each tab of a screen; a coupon is not listed where there is none. */
test.each<[string, keyof typeof screens, Coupon, (number | undefined)[]]>([
  ['claimed today, ends the day after tomorrow', 'myCoupons', coupon('2026-03-03', 2, today), [2, 2, 5]],
  ['claimed three days ago', 'myCoupons', coupon('2026-03-11', 2, '2026-02-26'), [2, 2, undefined]],
  ['claimed four days ago', 'myCoupons', coupon('2026-03-11', 2, '2026-02-25'), [undefined, 2, undefined]],
  ['ends today', 'myCoupons', coupon(today, 2), [undefined, 2, 5]],
  ['ended yesterday', 'myCoupons', coupon('2026-02-28', 2), [undefined, undefined, undefined]],
  ['spent', 'myCoupons', coupon('2026-03-11', 3, today), [undefined, undefined, undefined]],
  ['spent, and over', 'couponHistory', coupon('2026-02-28', 3), [3, undefined]],
  ['over', 'couponHistory', coupon('2026-02-28', 2), [undefined, 4]],
  ['over', 'couponCentre', coupon('2026-02-28', 2), [1, 4]],
  ['spent, and over', 'couponCentre', coupon('2026-02-28', 3), [1, 3]],
  ['in an unknown state', 'couponCentre', coupon('2026-03-11', 1), [1, 0]],
  ['ends today', 'supplierCoupons', coupon(today, 2), [undefined, 5, undefined]],
  ['over', 'supplierCoupons', coupon('2026-02-28', 2), [undefined, 4, 4]],
  ['in an unknown state', 'supplierCoupons', coupon('2026-03-11', 1), [1, undefined, undefined]],
])('a coupon that is %s, in %s', (_, screen, given, kinds) =>
  expect(screens[screen].map(({ kind }) => kind(given, today))).toEqual(kinds),
);
