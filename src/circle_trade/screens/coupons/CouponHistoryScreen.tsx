/*
 * Shows CouponScreen with the couponHistory tabs, without supplier or footer.
 */
import { couponHistory } from '../../rules/coupon';
import { CouponScreen } from './CouponScreen';

export default function CouponHistoryScreen() {
  return <CouponScreen tabs={couponHistory} />;
}
