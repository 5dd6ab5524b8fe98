import { Pressable } from 'react-native';
import { alertBox, BottomBar, Button, EmptyView, FieldScroll, FooterView, Sheet } from '@/core/ui';
import type { Coupon } from '../../rules/coupon';
import { CouponCard } from '../coupons/CouponCard';

interface Props {
  dataList?: readonly Coupon[];
  /** Ends the choice: with the chosen coupon, or with nothing where the buyer wants none. */
  close: (chosen?: [Coupon]) => void;
  /** Leaves everything as it was. */
  onDismiss: () => void;
}

/** The coupons that an order can use. */
export function CouponPicker({ dataList = [], close, onDismiss }: Props) {
  const ask = (coupon: Coupon) =>
    alertBox({
      title: '确认',
      text: `确认选择优惠券: “满${coupon.minMoney ?? ''}  减${coupon.discountMoney ?? ''}”  吗？`,
      buttons: [{ text: '取消' }, { text: '确认', onPress: () => close([coupon]) }],
    });
  return (
    <Sheet
      visible
      title="选择优惠券"
      height={0.6}
      onClose={onDismiss}
      footer={
        <BottomBar>
          <Button kind="quiet" title="返回" onPress={() => close()} />
        </BottomBar>
      }
    >
      <FieldScroll>
        {dataList.map((coupon) => (
          <Pressable key={coupon.id} role="button" onPress={() => ask(coupon)}>
            <CouponCard {...coupon} />
          </Pressable>
        ))}
        {dataList.length > 0 ? <FooterView title="滑动到底了，没有请搜索" /> : <EmptyView />}
      </FieldScroll>
    </Sheet>
  );
}
