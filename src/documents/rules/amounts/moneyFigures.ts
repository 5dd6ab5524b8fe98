import { exact, numberOf } from '@/core/numbers';
import type { AccountRow, CustomerAccount, DocumentAmounts } from './moneyTypes';

/** Rows without an amount count for nothing and are not sent. */
export function filledRows(rows: readonly AccountRow[]): AccountRow[] {
  return rows.filter((row) => numberOf(row.money) !== 0);
}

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
