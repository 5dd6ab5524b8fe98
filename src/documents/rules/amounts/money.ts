import { type NumberLike, numberOf, randomString } from '@/core/numbers';

export const settlementMode = { prepaid: 1, onDelivery: 2, monthly: 3, onSale: 4 } as const;

export const isPrepaid = ({ settlement }: { settlement?: number }) => settlement === settlementMode.prepaid;

export interface CustomerAccount {
  /** The fund's balance; below 0 the customer owes. */
  money?: number;
  /** The balance of the fees. */
  cost?: number;
  /** Usable fund. */
  leftMoney?: number;
  /** Usable fees. */
  leftCost?: number;
  /** The largest share of an order, in percent, that fees may pay. */
  orderCostRadio?: number;
}

/** A cash account of the company. */
export interface CashAccount {
  id: number;
  shortName: string;
  accountName: string;
  /** In whose name it is held. */
  accountPerson?: string;
  accountNumber?: string;
  accountType?: number;
  note?: string;
}

/** One cash account that a document's money goes to or comes from. */
export interface AccountRow {
  /** Tells the rows apart on screen. */
  key: string;
  accountId?: number;
  /** Of a stored row: its account may be missing from the list. */
  accountName?: string | null;
  /** All of the account, for documents that keep it whole. */
  account?: Partial<CashAccount>;
  money: NumberLike;
}

/** An account row as sent. */
export interface BusinessAccountEntry {
  money: NumberLike;
  accountId?: number;
  accountName?: string | null;
}

/** The amounts that a document's header holds. */
export interface DocumentAmounts {
  totalAmount?: NumberLike;
  fullCutAmount?: NumberLike;
  orientMoney?: NumberLike;
  /** The discount. */
  subCost?: NumberLike;
  fund?: NumberLike;
  fees?: NumberLike;
}

/** An account row as the screens hold it. */
export function accountRow(fields: Partial<Omit<AccountRow, 'key'>> = {}): AccountRow {
  return { money: '', ...fields, key: randomString(10) };
}

/** Rows without an amount count for nothing and are not sent. */
export function filledRows(rows: readonly AccountRow[]): AccountRow[] {
  return rows.filter((row) => numberOf(row.money) !== 0);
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

/** What a money field keeps of a typed text: digits, one point and, for money paid back, a minus. */
export function typedAmount(text: string): string {
  const digits = text.replace(/[^\d.-]/g, '');
  const sign = digits.startsWith('-') ? '-' : '';
  const [whole = '', ...fraction] = digits.replace(/-/g, '').split('.');
  return sign + whole + (fraction.length > 0 ? `.${fraction.join('')}` : '');
}
