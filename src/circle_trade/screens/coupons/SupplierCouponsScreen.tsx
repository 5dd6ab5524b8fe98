/*
 * Shows the coupons of the supplier named in the route, with his name in the title and a button
 * home on the left.
 */
import House from 'lucide-react-native/icons/house';
import { openRoute, useHeader, useRouteParams } from '@/core/nav';
import { IconButton } from '@/core/ui';
import { supplierCoupons } from '../../rules/coupon';
import { CouponScreen } from './CouponScreen';

const home = <IconButton icon={House} label="商圈" onPress={() => openRoute('商圈')} />;

export default function SupplierCouponsScreen() {
  // Without an id the 0 makes CouponScreen search all suppliers.
  const { supplierId = 0, supplierName = '' } = useRouteParams<'供货商优惠券'>();
  useHeader({ title: `${supplierName}的优惠券`, left: home });
  return <CouponScreen tabs={supplierCoupons} supplierId={supplierId} />;
}
