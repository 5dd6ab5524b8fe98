import { exact, exceeds, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  checkLines,
  feeShare,
  fewerThan,
  isPrepaid,
  type LineContext,
  type SaveProblem,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import { type CircleOrder, type OrderLine, orderStates, type SavedState } from './circleOrder';
import { couponDiscount, payableOf } from './orderCoupon';

const lineChecks = [{ fails: fewerThan(0.001), text: '没有填写数量' }];

/** All lines in the order in which they are shown and sent. */
export const orderLines = ({ promotionGifts, gifts, sales }: CircleOrder): OrderLine[] =>
  [...promotionGifts, ...gifts, ...sales].filter(({ goodsId }) => goodsId);

/** Also of a lone minus or point. */
const isNegative = (amount: NumberLike) => !(Number(amount || 0) >= 0);

/** Names the sum that would fit at the field as well, so that nobody has to work it out. */
const withFitting = (field: 'fund' | 'fees', text: string, fitting: string): SaveProblem => ({
  field,
  text,
  mark: `${text}${fitting}`,
});

function feesProblem({ header, limits = {} }: CircleOrder): SaveProblem | undefined {
  const left = numberOf(limits.leftCost);
  const share = feeShare(payableOf({ header }), limits);
  const most = Math.min(share, left);
  if (numberOf(header.fees) <= 0 || !exceeds(header.fees, most)) return undefined;
  if (toFixed(most) === toFixed(left)) return { field: 'fees', text: '使用费用不能超出可用费用！' };
  const text = `使用费用不能超出(应收金额-优惠金额)的${numberOf(limits.orderCostRadio)}%`;
  return withFitting('fees', text, `：${toFixed(share, 2, true)}`);
}

/** What fees and coupon leave for the fund to pay. Prepaid orders take no coupon. */
function fundDue(order: CircleOrder): number {
  const { header } = order;
  const discount = isPrepaid(header) ? 0 : couponDiscount(order);
  return exact(payableOf(order) - discount - numberOf(header.fees));
}

function moneyProblem(order: CircleOrder): SaveProblem | undefined {
  const { header, limits = {} } = order;
  const { fund, fees } = header;
  if (isNegative(fund)) return { field: 'fund', text: '使用资金不能小于0!' };
  if (isNegative(fees)) return { field: 'fees', text: '使用费用不能小于0!' };
  if (numberOf(fund) > 0 && exceeds(fund, numberOf(limits.leftMoney))) {
    return { field: 'fund', text: '使用资金不能超出可用资金!' };
  }
  const tooManyFees = feesProblem(order);
  if (tooManyFees) return tooManyFees;
  const due = fundDue(order);
  const [wrong, text] = isPrepaid(header)
    ? [exceeds(Math.abs(numberOf(fund) - due), 0), '使用资金+使用费用不等于应付金额，不能保存！']
    : [exceeds(fund, due), '使用资金+使用费用不能大于应付金额，不能保存！'];
  const sum = numberOf(fees) > 0 ? '应付金额-使用费用' : '应付金额';
  return wrong ? withFitting('fund', text, `\n${sum}：${toFixed(due)}`) : undefined;
}

/** Why an order can't be kept or completed. A draft may have any money on it. */
export function orderProblem(
  order: CircleOrder,
  status: SavedState,
  company: LineContext,
): SaveProblem | undefined {
  const money = status === orderStates.waiting ? moneyProblem(order) : undefined;
  if (money) return money;
  const text = checkLines(orderLines(order), lineChecks, company);
  return text ? { text } : undefined;
}

/** The lines that stop a save. Goods may stand on an order twice. */
export function wrongInOrder(order: CircleOrder, company: LineContext): WrongLines {
  return wrongLines([order.gifts, order.sales], lineChecks, company, ({ key = '' }) => key);
}
