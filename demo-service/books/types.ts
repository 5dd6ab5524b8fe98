import type { NumberLike } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';

export interface BusinessAccount {
  accountId?: number;
  accountName?: string;
  money: NumberLike;
}

/** A business document as lists show it, under the service's field names. */
export interface DocumentHeader {
  /** Unique over all kinds. */
  id: number;
  code: string;
  /** Of most kinds: 0 draft, 1 to be confirmed, 2 waits for its goods, 3 for audit, 4 audited. */
  status: number;
  /** 1 nothing settled yet, 3 in part, 4 wholly; above 1 the document is booked. Follows from the movements. */
  financialStatus: number;
  type?: number;
  subType?: number;
  /** The customer or supplier. */
  merchantId?: number;
  merchantName?: string;
  companyWorkerId?: number;
  companyWorker?: string;
  departId?: number;
  warehouseId?: number;
  warehouseName?: string;
  totalAmount?: number;
  totalNumber?: number;
  fullCutAmount?: number;
  orientMoney?: number;
  subCost?: number;
  fund?: number;
  fees?: number;
  paidMoney?: number;
  businessAccountList?: BusinessAccount[] | null;
  note?: string | null;
  createdTime: string;
  createByName: string;
  auditor?: string;
  auditTime?: string;
  [field: string]: unknown;
}

export interface BookDocument extends DocumentHeader {
  /** A name of the table in `kinds`. */
  kind: string;
  lines: GoodsLine[];
}

/** What one posted document put into a warehouse, or took from it. */
export interface StockMovement {
  documentId: number;
  goodsId: number;
  warehouseId: number;
  produceDate: string;
  batch: string;
  /** In the smallest unit; below 0 when the goods left. */
  number: number;
}

/**
 * Debt: what a customer owes us, or we owe a supplier. Fund and fees: what the partner's account still holds. Prepaid: what
 * is left of an oriented payment, whose id is the owner.
 */
export type Account =
  | 'customerDebt'
  | 'customerFund'
  | 'customerFees'
  | 'customerPrepaid'
  | 'supplierDebt'
  | 'supplierFund'
  | 'supplierFees'
  | 'supplierPrepaid'
  | 'cash'
  | 'staff';

export interface MoneyChange {
  account: Account;
  /** The customer, supplier, cash account, worker or oriented payment. */
  ownerId: number;
  money: number;
  /** The document that this money settles: the one that bills it, or another one that a receipt names. */
  settles?: number;
}

export interface AccountMovement extends MoneyChange {
  documentId: number;
}

/** How one kind of document moves stock and money. */
export interface DocumentKind {
  /** Stands before the number: XSCK2512230001. */
  prefix: string;
  /** The pair under which stock and money lists know the kind; a document's own goes first. */
  type?: number;
  subType?: number;
  /** The states in which a document counts: audited (4) when absent. In the last of them it can't be changed any more. */
  posted?: readonly number[];
  /** Fields that name the warehouse which the lines leave, and the one which they enter. */
  leaves?: 'warehouseId' | 'warehouseId1';
  enters?: 'warehouseId';
  /** Whose account the document touches, and whether it raises his debt (1) or lowers it (-1). */
  bills?: { partner: 'customer' | 'supplier'; sign: 1 | -1 };
  /** Money that moves otherwise than by a bill. */
  money?: (document: BookDocument, company: SampleCompany) => MoneyChange[];
  /** Of orders: the documents with which their goods go out or come in, and those with which goods go back. */
  becomes?: {
    kind: string;
    returns: string;
    /** The order's field with the id of its goods document. */
    link: 'outboundId' | 'inboundId';
    /** The order's states that have one. */
    states: readonly number[];
  };
}
