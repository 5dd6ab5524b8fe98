import { randomString } from '@/core/numbers';
import { filledRows } from './moneyFigures';
import type { AccountRow } from './moneyTypes';

/** An account row as the screens hold it. */
export function accountRow(fields: Partial<Omit<AccountRow, 'key'>> = {}): AccountRow {
  return { money: '', ...fields, key: randomString(10) };
}

/** The cash of a document. */
export interface CashRows {
  accounts: AccountRow[];
  /** What it held before it became prepaid, if anything. */
  hiddenAccounts?: AccountRow[];
}

/** Prepaid documents take no cash: it must not count while its rows are hidden. The first account stays. */
export function hideCash({ accounts, hiddenAccounts }: CashRows): CashRows {
  return {
    accounts: accounts.slice(0, 1).map((row) => ({ ...row, money: '' })),
    hiddenAccounts: filledRows(accounts).length > 0 ? accounts : hiddenAccounts,
  };
}

export function showCash({ accounts, hiddenAccounts }: CashRows): CashRows {
  return { accounts: hiddenAccounts ?? accounts, hiddenAccounts: undefined };
}
