import type { NumberLike } from '@/core/numbers';
import type { StoredFile } from '@/core/storedFile';

/** A business document as the pickers of receipts and payments list it. */
export interface OpenDocument {
  id: number;
  code: string;
  type?: number;
  subType?: number;
  status?: number;
  financialStatus?: number;
  settlement?: number;
  merchantName?: string;
  customerName?: string;
  supplierName?: string;
  companyWorker?: string;
  createdTime?: string;
  totalNumber?: number;
  totalAmount?: number;
  fullCutAmount?: number;
  subCost?: number;
  orientMoney?: number;
  /** Settled so far. */
  paidMoney?: number;
  fund?: number;
  fees?: number;
}

/** A business document in a stored receipt or payment. */
export interface PaymentItem {
  id?: number;
  businessId: number;
  busiCode?: string;
  type?: number;
  subType?: number;
  status?: number;
  financialStatus?: number;
  preFinancialStatus?: number;
  busiCreatedTime?: string;
  /** Payments tell the document's time here. */
  createdTime?: string;
  busiTotalAmount?: number;
  fullCutAmount?: number;
  orientMoney?: number;
  busiDiscount?: number;
  /** Owed before this document. */
  money?: number;
  /** Settled before this document. */
  fund?: number;
  busiFund?: NumberLike;
  busiFees?: NumberLike;
  paidMoney?: NumberLike;
  /** Of receipts: 2 for a statement, else 1. */
  businessType?: number;
}

/** A cash account with what goes through it. */
export interface PaymentAccount {
  id?: number;
  accountId?: number;
  shortName?: string;
  accountName?: string;
  accountPerson?: string;
  accountNumber?: string;
  accountType?: number;
  note?: string;
  remarks?: string;
  money?: NumberLike;
}

/** A stored receipt (type 0) or payment (type 1). */
export interface PaymentDocument {
  id: number;
  code?: string;
  type?: number;
  /** 0 kept for later, 1 waits for its audit, 2 audited. */
  status?: number;
  partnerId?: number;
  partnerName?: string;
  workerId?: NumberLike;
  workerName?: string;
  saleWorkerName?: string;
  createdWorker?: string;
  checkor?: string;
  checkTime?: string;
  createdTime?: string;
  discount?: number;
  payableMoney?: number;
  paidMoney?: number;
  note?: string;
  paymentItemList?: PaymentItem[];
  paymentAccountList?: PaymentAccount[];
  paymentReceiptVoList?: StoredFile[];
}
