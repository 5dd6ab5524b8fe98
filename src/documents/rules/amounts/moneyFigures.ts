import { exact, numberOf, toFixed } from '@/core/numbers';
import type { AccountRow, CustomerAccount, DocumentAmounts } from './money';

interface MoneyFigures {
  /** What the goods cost after promotions and pre-payments. */
  net: number;
  /** The net amount after the discount. */
  receivable: number;
  /** Of the cash accounts. */
  paid: number;
  /** What this document leaves unpaid. */
  orderDebt: number;
  /** What the customer owes with this document. */
  debtTotal: number;
  fundLeft: number;
  feesLeft: number;
}

export function moneyFigures(
  amounts: DocumentAmounts,
  rows: readonly AccountRow[] = [],
  account: CustomerAccount = {},
): MoneyFigures {
  const fund = numberOf(amounts.fund);
  const fees = numberOf(amounts.fees);
  const net = exact(
    numberOf(amounts.totalAmount) - numberOf(amounts.fullCutAmount) - numberOf(amounts.orientMoney),
  );
  const receivable = exact(net - numberOf(amounts.subCost));
  const paid = exact(rows.reduce((sum, row) => sum + numberOf(row.money), 0));
  const orderDebt = exact(receivable - fund - fees - paid);
  return {
    net,
    receivable,
    paid,
    orderDebt,
    debtTotal: exact(orderDebt - numberOf(account.money)),
    fundLeft: exact(numberOf(account.leftMoney) - fund),
    feesLeft: exact(numberOf(account.leftCost) - fees),
  };
}

export interface CustomerBalance {
  caption: '资金' | '欠款总额';
  amount: number;
}

/** What stands beside a customer's name: his fund, or without one what he owes with this document. */
export function customerBalance(
  amounts: DocumentAmounts,
  accounts: readonly AccountRow[],
  account: CustomerAccount = {},
): CustomerBalance {
  const fund = numberOf(account.money);
  if (fund > 0) return { caption: '资金', amount: toFixed(fund) };
  return { caption: '欠款总额', amount: toFixed(moneyFigures(amounts, accounts, account).debtTotal) };
}

export interface FundFees {
  fund: number;
  fees: number;
}

interface Owed {
  /** After promotions and pre-payments. */
  net: number;
  /** Already covered by cash accounts. */
  paid: number;
}

function within(amount: number, limit: number | undefined): number {
  if (limit === undefined || amount <= limit) return amount;
  return Math.max(limit, 0);
}

/** How much of the net amount fees may pay by the customer's percentage. */
export function feeShare(net: number, { orderCostRadio }: CustomerAccount): number {
  // Without the rounding 5 % of 20.2 would end in ...09999 and lose a cent when cut.
  return toFixed((numberOf(orderCostRadio) * net) / 100, 8);
}

/** Pays as much as allowed with fees and the rest with the fund. An account not yet known limits the fund by nothing. */
export function proposeFundFees({ net, paid }: Owed, account: CustomerAccount = {}): FundFees {
  const allowed = within(feeShare(net, account), numberOf(account.leftCost));
  const fees = Math.max(0, toFixed(allowed, 2, true));
  const fund = Math.max(0, within(net - fees - paid, account.leftMoney));
  return { fund, fees };
}
