/*
 * Shows CouponScreen with the myCoupons tabs and, below them, two equally wide buttons leading to
 * the record of used coupons and to the claim centre.
 */
import { openRoute } from '@/core/nav';
import { BottomBar, Button } from '@/core/ui';
import { myCoupons } from '../../rules/coupon';
import { CouponScreen } from './CouponScreen';

export default function MyCouponsScreen() {
  return (
    <CouponScreen
      tabs={myCoupons}
      footer={
        <BottomBar>
          <Button flex={1} kind="quiet" title="优惠券使用记录" onPress={() => openRoute('优惠券使用记录')} />
          <Button flex={1} title="领券中心" onPress={() => openRoute('领券中心')} />
        </BottomBar>
      }
    />
  );
}
