import { numberOf, toFixed } from '@/core/numbers';
import { moneyFigures } from './moneyFigures';
import type { AccountRow, CustomerAccount, DocumentAmounts } from './moneyTypes';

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
