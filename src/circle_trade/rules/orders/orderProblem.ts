import { exact, exceeds, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  checkLines,
  feeShare,
  fewerThan,
  isPrepaid,
  type LineContext,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import { type CircleOrder, type OrderLine, orderStates, type SavedState } from './circleOrder';
import { payableOf, usedCoupon } from './orderCoupon';

const lineChecks = [{ fails: fewerThan(0.001), text: '没有填写数量' }];

/** All lines in the order in which they are shown and sent. */
export const orderLines = ({ promotionGifts, gifts, sales }: CircleOrder): OrderLine[] =>
  [...promotionGifts, ...gifts, ...sales].filter(({ goodsId }) => goodsId);

/** Also of a lone minus or point. */
const isNegative = (amount: NumberLike) => !(Number(amount || 0) >= 0);

const overShare = '使用费用不能超出(应收金额-优惠金额)的';

function feesProblem({ header, limits = {} }: CircleOrder): string | undefined {
  const left = numberOf(limits.leftCost);
  const most = Math.min(feeShare(payableOf({ header }), limits), left);
  if (numberOf(header.fees) <= 0 || !exceeds(header.fees, most)) return undefined;
  return toFixed(most) === toFixed(left)
    ? '使用费用不能超出可用费用！'
    : `${overShare}${numberOf(limits.orderCostRadio)}%`;
}

/** What fees and coupon leave for the fund to pay. Prepaid orders take no coupon. */
function fundDue(order: CircleOrder): number {
  const { header } = order;
  const discount = isPrepaid(header) ? 0 : numberOf(usedCoupon(order)?.discountMoney);
  return exact(payableOf(order) - discount - numberOf(header.fees));
}

function moneyProblem(order: CircleOrder): string | undefined {
  const { header, limits = {} } = order;
  const { fund, fees } = header;
  if (isNegative(fund)) return '使用资金不能小于0!';
  if (isNegative(fees)) return '使用费用不能小于0!';
  if (numberOf(fund) > 0 && exceeds(fund, numberOf(limits.leftMoney))) return '使用资金不能超出可用资金!';
  const tooManyFees = feesProblem(order);
  if (tooManyFees) return tooManyFees;
  const due = fundDue(order);
  if (isPrepaid(header)) {
    return exceeds(Math.abs(numberOf(fund) - due), 0)
      ? '使用资金+使用费用不等于应付金额，不能保存！'
      : undefined;
  }
  return exceeds(fund, due) ? '使用资金+使用费用不能大于应付金额，不能保存！' : undefined;
}

/** A problem as the field that it is about tells it: with the sum that would fit, so that nobody has to work it out. */
export function withFittingSum(problem: string, order: CircleOrder): string {
  if (problem.startsWith(overShare)) {
    return `${problem}：${toFixed(feeShare(payableOf(order), order.limits ?? {}), 2, true)}`;
  }
  if (!problem.startsWith('使用资金+使用费用')) return problem;
  const sum = numberOf(order.header.fees) > 0 ? '应付金额-使用费用' : '应付金额';
  return `${problem}\n${sum}：${toFixed(fundDue(order))}`;
}

/** Why an order can't be kept or completed, in the words for the user. A draft may have any money on it. */
export function orderProblem(
  order: CircleOrder,
  status: SavedState,
  company: LineContext,
): string | undefined {
  const money = status === orderStates.waiting ? moneyProblem(order) : undefined;
  return money ?? checkLines(orderLines(order), lineChecks, company);
}

/** The lines that stop a save. Goods may stand on an order twice. */
export function wrongInOrder(order: CircleOrder, company: LineContext): WrongLines {
  return wrongLines([order.gifts, order.sales], lineChecks, company, ({ key = '' }) => key);
}
