import type { NumberLike } from '@/core/numbers';
import type { CustomerPromotion, GoodsLine, SaleLine } from '@/documents/rules';
import type { Coupon } from '../coupon';

/** An order with a supplier of the marketplace beside its goods, as the service stores it. */
export interface CircleOrderHeader {
  id: number;
  code: string;
  /** 0 the buyer writes it, 1 the supplier's salesman has to confirm it; then it is the supplier's. */
  status?: number;
  /** 1: the buyer pays before the goods leave. */
  settlement?: number;
  /** The buyer's own company. */
  merchantName?: string;
  createdTime?: string;
  /** The supplier's salesman. */
  companyWorker?: string;
  /** Who receives the goods, and where. */
  merchantWorker?: string;
  merchantPhone?: string;
  merchantAddress?: string;
  totalAmount?: NumberLike;
  totalNumber?: NumberLike;
  /** Taken off by full cuts. */
  fullCutAmount?: NumberLike;
  /** Paid by directed prepayments. */
  orientMoney?: NumberLike;
  /** What the buyer pays with, and how it was typed. */
  fund?: NumberLike;
  fees?: NumberLike;
  /** 1: with an invoice, for the company and tax number of the two texts below. */
  invoice?: number;
  reservedStr1?: string;
  reservedStr2?: string;
  note?: string;
}

/** Those that the buyer can save an order in. */
export const orderStates = { draft: 0, waiting: 1 } as const;
export type SavedState = (typeof orderStates)[keyof typeof orderStates];

export interface StoredCircleOrder extends CircleOrderHeader {
  /** Only the first counts. */
  couponList?: Coupon[];
  goodsList?: GoodsLine[];
}

/** What the buyer may spend with one supplier. */
export interface CircleOrderLimits {
  leftMoney?: number;
  leftCost?: number;
  /** How many percent of an order fees may pay. */
  orderCostRadio?: number;
  /** Above 0 the buyer's money with the supplier, below 0 his debt. */
  customerAccount?: { money?: number };
}

/** An order as the list tells it. */
export interface ListedCircleOrder {
  id: number;
  code: string;
  createdTime: string;
  companyWorker?: string;
  status: number;
  totalAmount: number;
  totalNumber: number;
  /** 1 the salesman made it, 2 the customer. */
  createType?: number;
}

/** An order line as it is sent: its unit fields tell the unit that it is counted in. */
export interface SentOrderLine
  extends Pick<
    GoodsLine,
    | 'id'
    | 'goodsId'
    | 'goodsName'
    | 'code'
    | 'barcode'
    | 'brandName'
    | 'unit'
    | 'basicNumber'
    | 'numberStr'
    | 'price'
    | 'promotionId'
    | 'promotionType'
    | 'gift'
    | 'giftFrom'
    | 'batch'
    | 'produceDate'
    | 'orientId'
    | 'orientType'
    | 'packNorms'
    | 'norms'
  > {
  brandId?: number | null;
  businessId: number;
  basicUnit?: string | null;
  number: number;
  reservedNumber5: number;
}

export interface CircleOrderBody
  extends Omit<CircleOrderHeader, 'code' | 'merchantName' | 'createdTime' | 'companyWorker'> {
  /** The supplier. */
  companyId: number;
  status: SavedState;
  /** The one coupon that the order uses. */
  couponIds?: [number];
  saleBusinessItemVoList: SentOrderLine[];
}

export type OrderLine = SaleLine & { brandId?: number | null };

/** An order as its buyer settles it. */
export interface CircleOrder {
  header: CircleOrderHeader;
  sales: OrderLine[];
  /** Given by the supplier's salesman. */
  gifts: OrderLine[];
  promotionGifts: OrderLine[];
  /** Neither is there until the service has told it. */
  promotions?: CustomerPromotion[];
  limits?: CircleOrderLimits;
  /** Goods came or went, and the fund and fees to pay with were neither proposed anew yet nor typed. */
  refilled: boolean;
  coupon?: Coupon;
  /** Those that an order of this amount can use. */
  usable: readonly Coupon[];
  /** The buyer chose the coupon by hand, or none, and has not changed his goods since. */
  chosen: boolean;
  /** He once chose to have none. */
  declined: boolean;
  /** What the service holds of it. */
  stored?: Pick<CircleOrder, 'header' | 'sales' | 'gifts' | 'promotionGifts' | 'coupon'>;
}

export const emptyOrder = (): CircleOrder => ({
  header: { id: 0, code: '' },
  sales: [],
  gifts: [],
  promotionGifts: [],
  refilled: false,
  usable: [],
  chosen: false,
  declined: false,
});

/** Only a draft is computed and can be changed. */
export const isDraft = ({ header }: Pick<CircleOrder, 'header'>): boolean =>
  header.id > 0 && header.status === orderStates.draft;
