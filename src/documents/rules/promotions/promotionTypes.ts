import type { GoodsUnit } from '@/core/units';

/** What a promotion gives; oriented pre-payments stand in the same list as type 4. */
export const promotionKind = { cut: 1, gift: 2, specialPrice: 3, prepaid: 4 } as const;

/** Reached from `minValue` on and left at `maxValue`. */
export interface PromotionRange {
  id: number;
  minValue: number;
  maxValue: number;
  /** Type 1: the money taken off. Type 4 with `subType` 1: the money given on top. */
  promotionValue?: number;
}

/** Goods given at one range. */
export interface PromotionGift {
  rangeId: number;
  goodsId: number;
  goodsName: string;
  norms?: string;
  barcode?: string;
  /** In `unit`. */
  number: number;
  unit?: string;
  basicNumber?: number;
  /** Left over of a pre-payment in goods. */
  orientNumber?: number;
  /** The goods' units: the first is the basic one. */
  gus?: GoodsUnit[];
  /** The units a gift can be counted in. */
  tus?: GoodsUnit[];
}

interface PromotionGoods {
  goodsId?: number;
  goodsName: string;
  norms?: string;
  barcode?: string;
  unit?: string;
  newPrice?: number;
}

/** A promotion, or an oriented pre-payment, open to one customer. */
export interface CustomerPromotion {
  id: number;
  name: string;
  /** 1 full cut, 2 full gift, 3 special price, 4 oriented pre-payment. */
  type: number;
  /** Type 4: 2 goods kept in advance, otherwise money given in advance. */
  subType?: number;
  /** Type 4: 1 money, 2 goods. */
  orientType?: number;
  orientId?: number;
  /** Money still usable on the pre-payment. */
  orientMoney?: number;
  startDate?: string;
  endDate?: string;
  ranges?: PromotionRange[];
  giftList?: PromotionGift[];
  goodsList?: PromotionGoods[];
}
