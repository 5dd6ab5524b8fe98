/*
 * Shows CouponScreen with the couponCentre tabs, without supplier or footer.
 */
import { couponCentre } from '../../rules/coupon';
import { CouponScreen } from './CouponScreen';

export default function CouponCenterScreen() {
  return <CouponScreen tabs={couponCentre} />;
}
