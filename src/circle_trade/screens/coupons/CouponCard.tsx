/*
 * Draws a coupon in two halves, the sum with its minimum on the left and the supplier with the
 * period on the right. The kind passed as btnType alone decides the colours and what stands at the
 * foot: a claim button, a used or expired mark, or nothing. The card compares no dates and sends
 * nothing; a press goes to onBtnClick, and the caller reports progress back through busy.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, flexFrom, radius, Status, space, Txt, useFontScale } from '@/core/ui';
import { type Coupon, type CouponKind, couponKinds } from '../../rules/coupon';

/**
 * Any coupon field may be missing, so the texts below fall back to an empty string where a
 * template would otherwise print "undefined".
 */
type Props = Partial<Coupon> & {
  btnType?: CouponKind;
  /** The coupon is being claimed. */
  busy?: boolean;
  /**
   * Called only from the claim button, so it has no effect for the other kinds.
   */
  onBtnClick?: () => void;
};

/** Digits, from which on the sum is written smaller. */
const longSum = 6;

/** The first day with its caption. */
const dayWidth = 112;

/** A coupon as a ticket: what it takes off, whose it is and how long it holds. */
export function CouponCard({ btnType = couponKinds.none, busy, onBtnClick, ...coupon }: Props) {
  // Used and expired coupons share the grey look and differ only in the mark at the foot.
  const over = btnType === couponKinds.spent || btnType === couponKinds.runOut;
  const ink = over ? 'ink3' : 'out';
  // The days' column grows with the user's font size: at a scale of 1.5 it starts from 112 × 1.5 =
  // 168, so that the first day still fits beside its caption.
  const { scale } = useFontScale();
  // The length counts the decimal point too, and only more than longSum characters shrink the sum:
  // "100.00" has 6 and stays at 28, "1000.00" has 7 and drops to 20.
  return (
    <View style={styles.card}>
      <View style={[styles.sum, over && styles.over]}>
        <Txt size={String(coupon.discountMoney).length > longSum ? 20 : 28} bold fit color={ink}>
          <Txt size={15} color={ink}>
            ￥
          </Txt>
          {coupon.discountMoney}
        </Txt>
        <Txt size={12} color={ink}>{`满${coupon.minMoney ?? ''}可用`}</Txt>
      </View>
      <View style={styles.words}>
        <Txt size={16} bold>
          {coupon.supplierName}
        </Txt>
        <View style={styles.foot}>
          <View style={[styles.days, flexFrom(dayWidth * scale)]}>
            <Txt size={12} color="ink2">{`有效期：${coupon.startDate ?? ''}~`}</Txt>
            <Txt size={12} color="ink2">
              {coupon.endDate}
            </Txt>
          </View>
          {btnType === couponKinds.claimable && (
            <Button
              small
              title="立即领取"
              label={`立即领取 ${coupon.supplierName ?? ''} ${coupon.discountMoney ?? ''}`}
              busy={busy}
              onPress={onBtnClick}
            />
          )}
          {btnType === couponKinds.spent && <Status kind="done" text="已使用" />}
          {btnType === couponKinds.runOut && <Status kind="draft" text="已过期" />}
        </View>
      </View>
    </View>
  );
}

/**
 * The sum stretches to the full height of the card, and the card's hidden overflow cuts its tinted
 * corners round. Its maxWidth keeps a long sum from crowding out the words.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.m,
    paddingRight: space.m,
    borderRadius: radius.group,
    overflow: 'hidden',
    backgroundColor: colors.group,
  },
  sum: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 96,
    maxWidth: '45%',
    minHeight: 88,
    padding: space.m,
    backgroundColor: colors.outTint,
  },
  over: { backgroundColor: colors.field },
  words: { flex: 1, minWidth: 0, gap: space.s, paddingVertical: space.m },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  // Beside a button the last day goes below whole.
  days: { flexDirection: 'row', flexWrap: 'wrap' },
});
