import type { NumberLike } from '@/core/numbers';
import type { BusinessAccountEntry, DocumentAmounts, GoodsLine } from '@/documents/rules';

/** What lists, details and tickets read of a stored purchase document. */
export interface PurchaseRecord extends DocumentAmounts {
  id: number;
  code?: string;
  /** A value of `documentStatus`. */
  status?: number;
  financialStatus?: number;
  /** The supplier. */
  merchantName?: string;
  merchantWorker?: string;
  merchantPhone?: string;
  merchantAddress?: string;
  companyName?: string;
  companyWorker?: string;
  warehouseName?: string;
  /** Who takes the goods in or hands them out. */
  exPerson?: string;
  createByName?: string;
  createdTime?: string;
  /** The business date. */
  reservedStr6?: string;
  /** The voucher's picture. */
  reservedStr8?: string;
  settlement?: number;
  totalNumber?: NumberLike;
  otherFees?: NumberLike;
  note?: string | null;
  auditor?: string;
  auditTime?: string;
}

type Payment = Partial<BusinessAccountEntry>;

/** Production dates come as year, month and day, or written out. */
type OrderedLine = Omit<GoodsLine, 'produceDate'> & { produceDate?: number[] | string };

export interface PurchaseOrder extends PurchaseRecord {
  /** The receipt of the order's goods, when there is one. */
  inboundId?: number;
  itemVoList?: OrderedLine[];
  businessAccountList?: Payment[];
}

export interface PurchaseReceipt extends PurchaseRecord {
  items?: GoodsLine[];
  businessAccounts?: Payment[];
}

export interface PurchaseReturn extends PurchaseRecord {
  /** How the goods go back, and why. */
  saleStyle?: number;
  reservedStr1?: string;
  paidMoney?: NumberLike;
  /** `orientMoney` is the amount of a line that gives back prepaid goods. */
  businessItemList?: (GoodsLine & { orientMoney?: NumberLike })[];
  businessAccountList?: Payment[];
}
