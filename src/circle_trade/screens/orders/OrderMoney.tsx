import { numberOf, toFixed } from '@/core/numbers';
import { Cell, Group, openSheet, Txt, toast } from '@/core/ui';
import { Amount, Balance, isPrepaid, MoneyField, type Work } from '@/documents';
import { type CircleOrder, isDraft } from '../../rules/orders/circleOrder';
import { couponDiscount, payableOf, withChosenCoupon } from '../../rules/orders/orderCoupon';
import { CouponPicker } from './CouponPicker';

interface Props {
  work: Work<CircleOrder>;
}

/** What the order comes to and what the buyer pays it with. */
export function OrderMoney({ work }: Props) {
  const { document } = work;
  const { header, usable } = document;
  const { totalAmount, fullCutAmount, orientMoney } = header;
  const prepaid = isPrepaid(header);
  const discount = couponDiscount(document);
  const couponed = !prepaid && (discount > 0 || usable.length > 0);
  return (
    <Group divided>
      {prepaid ? null : <Amount caption="订单总额：" value={toFixed(totalAmount)} />}
      {numberOf(fullCutAmount) ? <Amount caption="活动减免金额：" value={numberOf(fullCutAmount)} /> : null}
      {numberOf(orientMoney) ? <Amount caption="定向预付款抵扣：" value={toFixed(orientMoney)} /> : null}
      {couponed ? <CouponRow work={work} discount={discount} /> : null}
      {prepaid ? null : (
        <Amount caption="应付金额： " value={toFixed(payableOf(document) - discount)} decides />
      )}
      {paidFrom(work, 'fund')}
      {paidFrom(work, 'fees')}
    </Group>
  );
}

function CouponRow({ work, discount }: Props & { discount: number }) {
  const { document, note } = work;
  // Also where there is no other coupon: one that was spent elsewhere since must come off.
  const offered = isDraft(document);
  const choose = () =>
    openSheet((close) => (
      <CouponPicker
        dataList={document.usable}
        onDismiss={close}
        close={(chosen) => {
          close();
          if (!chosen) toast.info('您未选择任何优惠券！');
          note((old) => withChosenCoupon(old, chosen?.[0]));
        }}
      />
    ));
  return (
    <Cell
      label="优惠券金额："
      value={`${discount} 元`}
      right={offered ? <Txt color="out">{'选择优惠券 >'}</Txt> : undefined}
      arrow={false}
      onPress={offered ? choose : undefined}
    />
  );
}

const balances = {
  fund: { of: '资金', left: 'leftMoney' },
  fees: { of: '费用', left: 'leftCost' },
} as const;

/** What the buyer has with the supplier, and what of it pays this order. An amount on the order can always be corrected. */
function paidFrom({ document, note }: Props['work'], name: keyof typeof balances) {
  const { header, limits } = document;
  const { of, left } = balances[name];
  const prepaid = isPrepaid(header);
  const draft = isDraft(document);
  const usable = numberOf(limits?.[left]);
  const used = numberOf(header[name]);
  const offered = prepaid || usable > 0;
  return [
    limits && offered ? (
      <Balance
        key="balance"
        of={of}
        usable={usable}
        left={prepaid && draft ? toFixed(usable - used) : undefined}
      />
    ) : null,
    used > 0 || (draft && offered) ? (
      <MoneyField
        key="used"
        label={`使用${of}${prepaid ? ':' : ''}`}
        name={name}
        placeholder={`输入使用${of}`}
        readOnly={!draft}
        value={header[name]}
        onChange={(typed) =>
          // What the buyer typed is not proposed anew by an answer that comes later.
          note((old) => ({ ...old, refilled: false, header: { ...old.header, [name]: typed } }))
        }
      />
    ) : null,
  ];
}
