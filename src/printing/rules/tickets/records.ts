import type { NumberLike } from '@/core/numbers';
import type { GoodsLine } from '@/documents/rules';

type Text = string | null;

/** What tickets read of a document; records of the service and of the offline store carry more. */
interface DocumentHead {
  companyName?: Text;
  companyPhone?: Text;
  /** Salesman or buyer. */
  companyWorker?: Text;
  /** Customer or supplier. */
  merchantName?: Text;
  code?: Text;
  createdTime?: Text;
  totalAmount?: NumberLike;
  /** Discount. */
  subCost?: NumberLike;
  /** Taken from the partner's fund and fees, or put there by a return. */
  fund?: NumberLike;
  fees?: NumberLike;
  /** Discount of promotions and of oriented pre-payments. */
  fullCutAmount?: NumberLike;
  orientMoney?: NumberLike;
}

interface Dues {
  totalDues?: NumberLike;
  totalPaid?: NumberLike;
}

/** Sold lines hold their sale unit in `basicUnit`, its price in `reservedNumber5` and the quantity in `number`. */
export type TicketLine = Partial<GoodsLine>;

export interface SaleOrderRecord extends DocumentHead, Dues {
  /** Note of the sales department and title of the print settings: printed before the company's own name. */
  saleDepartNote?: Text;
  printTitle?: Text;
  itemVoList?: readonly TicketLine[] | null;
}

export interface SaleOutLine extends TicketLine {
  /** How the customer may return the goods. */
  afterSale?: number | null;
}

export interface SaleOutRecord extends DocumentHead {
  exPerson?: Text;
  createByName?: Text;
  settlement?: number | null;
  saleStyle?: number | null;
  paidMoney?: NumberLike;
  items?: readonly SaleOutLine[] | null;
}

export interface SaleReturnRecord extends DocumentHead {
  paidMoney?: NumberLike;
  saleBusinessItemVoList?: readonly TicketLine[] | null;
}

export interface AdjustmentLine extends TicketLine {
  /** The old price of the sale unit. */
  reservedNumber3?: NumberLike;
}

export interface AdjustmentRecord extends DocumentHead {
  paidMoney?: NumberLike;
  itemList?: readonly AdjustmentLine[] | null;
}

export interface PurchaseRecord extends DocumentHead, Dues {
  otherFees?: NumberLike;
  itemVoList?: readonly TicketLine[] | null;
}

export interface PurchaseReturnRecord extends DocumentHead {
  paidMoney?: NumberLike;
  businessItemList?: readonly TicketLine[] | null;
}

export interface InboundLine extends TicketLine {
  /** The line's amount. */
  orientMoney?: NumberLike;
}

export interface PurchaseInboundRecord extends DocumentHead {
  exPerson?: Text;
  warehouseName?: Text;
  settlement?: number | null;
  financialStatus?: number | null;
  otherFees?: NumberLike;
  items?: readonly InboundLine[] | null;
}

export interface TransferRecord {
  code?: Text;
  createByName?: Text;
  exPerson?: Text;
  createdTime?: Text;
  /** The goods leave `warehouseName1` for `warehouseName`. */
  warehouseName1?: Text;
  warehouseName?: Text;
  /** The number of boxes as text. */
  reservedStr7?: Text;
  items?: readonly TicketLine[] | null;
}
