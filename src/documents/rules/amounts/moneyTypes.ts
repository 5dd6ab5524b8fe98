import type { NumberLike } from '@/core/numbers';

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
