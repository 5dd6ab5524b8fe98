import { numberOf } from '@/core/numbers';
import { isPrepaid, moneyFigures } from '@/documents/rules';
import type { Coupon } from '../coupon';
import { type CircleOrder, isDraft } from './circleOrder';

/** What the order costs before its coupon. */
export const payableOf = ({ header }: Pick<CircleOrder, 'header'>): number => moneyFigures(header).net;

const reaches = (order: CircleOrder, { minMoney }: Coupon) => numberOf(minMoney) <= payableOf(order);

/** The coupon that takes something off the order. A draft may have become too small for the one it had. */
export function usedCoupon(order: CircleOrder): Coupon | undefined {
  const { coupon } = order;
  if (!coupon || numberOf(coupon.discountMoney) <= 0 || payableOf(order) <= 0) return undefined;
  return isDraft(order) && !reaches(order, coupon) ? undefined : coupon;
}

/** What the coupon takes off: at most all that there is to pay. */
export function couponDiscount(order: CircleOrder): number {
  const coupon = usedCoupon(order);
  return coupon ? Math.min(numberOf(coupon.discountMoney), payableOf(order)) : 0;
}

/** Whether the order goes without a coupon although its buyer never said so. */
export const lacksCoupon = (order: CircleOrder): boolean =>
  !isPrepaid(order.header) && !order.declined && payableOf(order) > 0 && !usedCoupon(order);

/** Of equal ones the first. */
function largest(coupons: readonly Coupon[]): Coupon | undefined {
  return coupons.reduce<Coupon | undefined>(
    (best, one) => (numberOf(one.discountMoney) > numberOf(best?.discountMoney) ? one : best),
    undefined,
  );
}

/** An order with what its buyer chose himself: a coupon, or none at all. */
export const withChosenCoupon = (order: CircleOrder, coupon?: Coupon): CircleOrder => ({
  ...order,
  coupon,
  chosen: true,
  declined: order.declined || !coupon,
});

/** A prepaid order does not show its coupon: nobody could take off one that was spent elsewhere since. */
function storedCoupon({ header, stored }: CircleOrder, usable: readonly Coupon[]): Coupon | undefined {
  const isSpent = !usable.some(({ id }) => id === stored?.coupon?.id);
  return isPrepaid(header) && isSpent ? undefined : stored?.coupon;
}

/** A draft with the coupon that it takes by itself, once the service has told which ones it can use. */
export function withUsableCoupons(order: CircleOrder, usable: readonly Coupon[]): CircleOrder {
  if (!isDraft(order)) return order;
  const { coupon, declined, chosen } = order;
  const stored = storedCoupon(order, usable);
  const tooHigh = coupon !== undefined && !reaches(order, coupon);
  if (chosen && !tooHigh) return { ...order, usable };
  const chooses = (!declined && !stored) || tooHigh;
  const best = chooses ? largest(usable) : undefined;
  return { ...order, usable, coupon: stored && reaches(order, stored) ? stored : best, chosen: false };
}
