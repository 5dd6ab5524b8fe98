import { exceeds, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type AccountRow,
  type CustomerAccount,
  type DocumentAmounts,
  filledRows,
  isPrepaid,
} from '../amounts/money';
import { feeShare, moneyFigures } from '../amounts/moneyFigures';
import type { Found, SaveProblem } from './spokenFailure';

const tolerance = 0.0001;

/** The amounts as the messages name them. */
interface MoneyLabels {
  fund: string;
  usableFund: string;
  fees: string;
  usableFees: string;
  total: string;
  /** Empty without a promotion cut. */
  cut: string;
  /** Empty without a pre-payment. */
  deduction: string;
  discount: string;
  accounts: string;
}

type Words = (labels: MoneyLabels) => string;

/** What one kind of document says about its money. */
export interface MoneyWords {
  fundOver: Words;
  feesOver: Words;
  prepaidUnequal: Words;
  paidOver: Words;
}

interface MoneyCase {
  amounts: DocumentAmounts;
  accounts: readonly AccountRow[];
  account?: CustomerAccount;
  settlement: number;
}

export function moneyLabels({ amounts, accounts, account = {} }: Omit<MoneyCase, 'settlement'>): MoneyLabels {
  const { fullCutAmount, orientMoney } = amounts;
  return {
    fund: `使用资金(${toFixed(amounts.fund)})`,
    usableFund: `可用资金(${toFixed(account.leftMoney)})`,
    fees: `使用费用(${toFixed(amounts.fees)})`,
    usableFees: `可用费用(${toFixed(account.leftCost)})`,
    total: `总金额(${toFixed(amounts.totalAmount)})`,
    cut: numberOf(fullCutAmount) ? `-满减金额(${toFixed(fullCutAmount)})` : '',
    deduction: numberOf(orientMoney) ? `-定向折扣(${toFixed(orientMoney)})` : '',
    discount: `-优惠金额(${toFixed(amounts.subCost)})`,
    accounts: `账户总额(${toFixed(moneyFigures(amounts, accounts).paid)})`,
  };
}

/** Goods sold by weight come to parts of a cent. The user sees whole ones, and may pay what he sees. */
export const asShown = (due: number) => Math.max(due, toFixed(due));

/** What is left to pay, also of what is seen: 4.995 is shown as 5, and nothing is left of it after a discount of 5. */
function leftToPay(amounts: DocumentAmounts): number {
  const { net, receivable } = moneyFigures(amounts);
  const side = net < 0 ? -1 : 1;
  return side * Math.max(asShown(side * receivable), side * (toFixed(net) - numberOf(amounts.subCost)));
}

/** Fund and fees stay within what the customer has, and the fees within their share of the order. */
export function checkLimits(money: MoneyCase, words: MoneyWords): SaveProblem | undefined {
  const { amounts, account = {} } = money;
  const labels = moneyLabels(money);
  const fund = numberOf(amounts.fund);
  const fees = numberOf(amounts.fees);
  if (fund < 0) return { field: 'fund', text: `${labels.fund}不能小于0` };
  if (fees < 0) return { field: 'fees', text: `${labels.fees}不能小于0` };
  if (fund > 0 && fund - asShown(numberOf(account.leftMoney)) > tolerance) {
    return { field: 'fund', text: words.fundOver(labels) };
  }
  const leftCost = numberOf(account.leftCost);
  const share = feeShare(moneyFigures(amounts).net, account);
  if (fees <= 0 || fees - Math.min(share, asShown(leftCost)) <= tolerance) return undefined;
  if (share >= leftCost) return { field: 'fees', text: words.feesOver(labels) };
  const { total, cut, deduction } = labels;
  // Rounded up, the limit would be refused as well.
  const most = toFixed(share, 2, true);
  const text = `${labels.fees}不能大于(${most})：(${total}${cut}${deduction})的${numberOf(account.orderCostRadio)}%`;
  return { field: 'fees', text };
}

/** A prepaid document is paid exactly; every other one at most to its receivable. */
export function checkBalance(money: MoneyCase, words: MoneyWords): Found {
  const { net, paid } = moneyFigures(money.amounts, money.accounts);
  const covered = numberOf(money.amounts.fund) + numberOf(money.amounts.fees);
  if (isPrepaid(money)) {
    const exactly = [net, toFixed(net)].some((due) => Math.abs(covered - due) <= tolerance);
    return exactly ? undefined : { field: 'fund', text: words.prepaidUnequal(moneyLabels(money)) };
  }
  return covered + paid - leftToPay(money.amounts) > tolerance
    ? words.paidOver(moneyLabels(money))
    : undefined;
}

/** Whether more money moves than is due, whichever of the two sides it goes to. */
export function movesTooMuch(
  amounts: DocumentAmounts,
  accounts: readonly AccountRow[],
  allowed = tolerance,
): boolean {
  const { paid } = moneyFigures(amounts, accounts);
  const moved = numberOf(amounts.fund) + numberOf(amounts.fees) + paid;
  return exceeds(Math.abs(moved), Math.abs(leftToPay(amounts)), allowed);
}

/** When more came back than was sold, money flows to the customer: none may come in, and no more go out than is due. */
export function checkRefund(money: Omit<MoneyCase, 'settlement'>): string | undefined {
  const { amounts, accounts: rows } = money;
  if (movesTooMuch(amounts, rows)) {
    const { accounts, total, cut, deduction, discount } = moneyLabels(money);
    return `${accounts}大于${total}${cut}${deduction}${discount}，不能提交！`;
  }
  return moneyFigures(amounts, rows).paid > 0 ? '账户总额大于0，不能提交！' : undefined;
}

/** Money must not arrive nowhere. Prepaid documents send no accounts. */
export function checkAccounts(money: Pick<MoneyCase, 'accounts' | 'settlement'>): SaveProblem | undefined {
  const nowhere = !isPrepaid(money) && filledRows(money.accounts).some(({ accountId }) => !accountId);
  return nowhere ? { field: 'accounts', text: '请选择账户' } : undefined;
}

/** What the device says of a refund that it can't store. Rows without money don't go along, but the user sees them. */
export function refundFault(
  rows: readonly { accountId?: NumberLike; money?: NumberLike }[],
): SaveProblem | undefined {
  for (const [index, { accountId, money }] of rows.entries()) {
    if (!numberOf(money)) continue;
    if (!accountId) return { field: 'accounts', text: `第${index + 1}行退款账户缺少账户ID，请取消！` };
    if (numberOf(money) < 0) return { field: 'accounts', text: `第${index + 1}行退款金额不能小于0！` };
  }
  return undefined;
}

/** What one kind of document lets a booked receivable do, and what it says when it did more. */
interface BookedRules {
  same: (before: number, now: number) => boolean;
  words: (before: number, now: number) => string;
}

const unchanged: BookedRules = {
  same: (before, now) => toFixed(before) === toFixed(now),
  words: (before, now) => `已收帐的单据，应收金额：${now}不等于修改前应收金额：${before}`,
};

/** A booked document may change in everything but what the customer owes for it. */
export function checkBooked(
  before: DocumentAmounts,
  now: DocumentAmounts,
  rules: Partial<BookedRules> = {},
): string | undefined {
  const { same, words } = { ...unchanged, ...rules };
  const old = moneyFigures(before).receivable;
  const current = moneyFigures(now).receivable;
  return same(old, current) ? undefined : words(toFixed(old), toFixed(current));
}
