import { floatEq4, toFixed } from '@/core/numbers';
import { asShown, refundFault } from '@/documents/rules';
import {
  figureOf,
  firstWords,
  type GivenAccount,
  type GivenHeader,
  type GivenLine,
  moneyOf,
  worthOf,
} from './givenDocument';

/** What the two kinds of returns say differently. */
export interface ReturnWords {
  /** Header fields that must be chosen, in the order of their questions. */
  required: readonly (readonly [field: 'merchantId' | 'companyWorkerId' | 'warehouseId', words: string])[];
  discountOver: string;
  /** The discount's name. */
  discount: string;
}

const apart = (a: number, b: number) => Math.abs(toFixed(a - b, 6)) > floatEq4;

/** Why the money of a return does not add up. */
export function returnProblem(
  document: GivenHeader,
  lines: readonly GivenLine[],
  accounts: readonly GivenAccount[],
  { required, discountOver, discount }: ReturnWords,
): string | undefined {
  const amount = (field: string) => figureOf(document, field);
  const { basic, sold } = worthOf(lines);
  const [totalAmount, paidMoney, subCost] = [amount('totalAmount'), amount('paidMoney'), amount('subCost')];
  const taken = toFixed(amount('fees') + amount('fund') + paidMoney, 6);
  const wrongRefund = refundFault(accounts as Parameters<typeof refundFault>[0])?.text ?? '';
  return firstWords([
    ...required.map(([field, words]) => [!(amount(field) > 0), words] as const),
    [totalAmount <= 0, '单据总金额不能小于0!'],
    [paidMoney < 0, '已付金额不能小于0!'],
    [amount('fund') < 0, '退货资金不能小于0!'],
    [amount('fees') < 0, '退货费用不能小于0!'],
    [wrongRefund, wrongRefund],
    [apart(basic, totalAmount) && apart(sold, totalAmount), '应退金额计算错误！'],
    [apart(moneyOf(accounts), paidMoney), '退款金额总和计算错误！'],
    [toFixed(subCost - asShown(totalAmount), 6) > floatEq4, discountOver],
    [
      toFixed(taken - asShown(Math.max(0, toFixed(totalAmount - subCost, 6))), 6) > floatEq4,
      `资金、费用、退款金额之和大于应退金额-${discount}！`,
    ],
  ]);
}

/** Goods of one brand stand together, those without a brand last. */
export function byBrand<Line extends GivenLine>(lines: readonly Line[]): Line[] {
  const brand = ({ brandName }: Line) => `${brandName || ''}`;
  return [...lines].sort((a, b) => {
    if (!brand(a) || !brand(b)) return Number(!brand(a)) - Number(!brand(b));
    return brand(a).localeCompare(brand(b));
  });
}
