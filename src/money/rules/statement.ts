import type { NumberLike } from '@/core/numbers';

/** A business document as the pickers of statements list it. */
export interface ReconcilableDocument {
  businessId: number;
  businessCode?: string;
  type?: number;
  subType?: number;
  merchantName?: string;
  customerName?: string;
  supplierName?: string;
  workerName?: string;
  /** 1 not booked, 2 to be reconciled, 3 to be settled, 4 settled. */
  preFinancialStatus?: number;
  preTotalAmount?: number;
  preTotalSub?: number;
  /** Paid and deducted so far. */
  prePaidMoney?: number;
  preFund?: number;
  preFees?: number;
  busiCreatedTime?: string;
  note?: string;
}

/** A business document in a stored statement, with what the statement deducts. */
export interface StatementLine extends ReconcilableDocument {
  fund?: NumberLike;
  fees?: NumberLike;
}

/** A sales or purchase statement. */
export interface ReconciliationStatement {
  id: number;
  code?: string;
  customerId?: number;
  customerName?: string;
  supplierId?: number;
  supplierName?: string;
  reconcileId?: number;
  reconcileName?: string;
  status?: number;
  businessNumber?: number;
  discount?: number;
  voucher1Url?: string;
  voucher2Url?: string;
  note?: string;
  createName?: string;
  createdTime?: string;
  settleTime?: string;
  totalDiscount?: number;
  businessList?: StatementLine[];
  /** Of lists only: what the statement is about, and what came in on it. */
  totalReceivable?: number;
  totalFund?: number;
  totalFees?: number;
  paidMoney?: number;
}
