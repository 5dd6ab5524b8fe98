import type { NumberLike } from '@/core/numbers';
import {
  accountRow,
  type CashRows,
  type CustomerAccount,
  type DocumentAmounts,
  type Handled,
  type StockLine,
  settlementMode,
} from '@/documents/rules';

/** The header of a purchase document as its entry screens hold it; a stored one brings its other fields along. */
export interface PurchaseHeader extends DocumentAmounts, Handled {
  id?: number | null;
  status?: number;
  /** Above 1 once the money of the document is booked. */
  financialStatus?: number;
  /** The supplier. */
  merchantId?: number;
  merchantName?: string;
  /** The buyer. */
  companyWorkerId?: number;
  companyWorker?: string;
  settlement?: number;
  /** The user chose the settlement: what his supplier usually has does not replace it. Never sent. */
  settledByHand?: boolean;
  warehouseId?: number;
  warehouseName?: string | null;
  /** What the purchase cost besides the goods; no other amount contains it. */
  otherFees?: NumberLike;
  note?: string | null;
  /** The day on which the goods moved, where it is not the one on which the document was written. */
  reservedStr6?: string | null;
  /** The voucher's picture. */
  reservedStr8?: string | null;
  createByName?: string;
  createdTime?: string;
  /** Of returns: how the goods go back, and why. */
  saleStyle?: number;
  reservedStr1?: string;
  /** Of returns: who receives them at the supplier's. */
  merchantWorker?: string | null;
  merchantPhone?: string | null;
  merchantAddress?: string | null;
  /** Of all lines, gifts too. */
  totalNumber?: NumberLike;
  saleNumber?: number;
  saleAmount?: number;
  returnNumber?: number;
  returnAmount?: number;
  giftNumber?: number;
}

/** Money or goods that the supplier was paid for in advance. */
export interface OrientedPayment {
  companyOrientPayment?: { id: number; type: number; remainMoney: number };
}

/** A purchase document under work. */
export interface PurchaseDocument extends CashRows {
  header: PurchaseHeader;
  /** Not there until the service has told what the supplier's balances are. */
  account?: CustomerAccount;
  /** Not there until the service has told them. */
  prepayments?: OrientedPayment[];
  /** Which of the two the service refused to tell. */
  refused?: { account?: boolean; prepayments?: boolean };
  purchases: StockLine[];
  returns: StockLine[];
  gifts: StockLine[];
  /**
   * Of documents that the service holds already: what it held when it was opened, and what its lines were worth, unless it
   * cost something else.
   */
  stored?: { header: PurchaseHeader; lines?: readonly StockLine[]; worth?: string };
}

export const emptyPurchase = (): PurchaseDocument => ({
  header: { fund: '0', fees: '0', subCost: '0', otherFees: '0', settlement: settlementMode.onDelivery },
  accounts: [accountRow({ money: 0 })],
  purchases: [],
  returns: [],
  gifts: [],
});
