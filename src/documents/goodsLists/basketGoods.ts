import type { NumberLike } from '@/core/numbers';
import type { BasketGoods } from '../rules/selection/basket';

export interface TypePrice {
  priceTypeName?: string;
  price: NumberLike;
}

/** What one unit of a goods costs under one price type. */
export interface PriceEntry {
  priceTypeId?: number;
  unit?: string;
  price?: NumberLike;
  /** Basic units in that unit. */
  number?: NumberLike;
  value?: NumberLike;
}

/** Goods that a general product may be put together from. */
export interface ChildGoods extends BasketGoods {
  code?: string | null;
  /** The landed price. */
  arrivePrice?: NumberLike;
  goodsPriceList?: TypePrice[] | null;
  promotionType?: number | null;
  orientType?: number | null;
}

export interface SingleGoods extends BasketGoods {
  /** Its id in the platform's library. */
  platGoodsId?: number;
  brand?: string;
  brandName?: string;
  /** Its category. */
  classiTitle?: string;
  producer?: string;
  stock?: NumberLike;
}

export interface QuotationGoods extends BasketGoods {
  retailPrice?: NumberLike;
  arrivePrice?: NumberLike;
  goodsPriceList?: TypePrice[] | null;
  /** The prices of all price types and units. */
  priceList?: PriceEntry[] | null;
}

/** A record of the platform's product library. */
export interface PlatformGoods {
  id: number;
  goodsName: string;
  brand?: string;
  barcode?: string;
  classiId?: number;
  classiTitle?: string;
  days?: number;
  norms?: string;
  note?: string;
  packNorms?: string;
  producer?: string;
  producerId?: number;
  productionPlace?: string;
  unit?: string;
  goodsUnitsList?: { unitName: string; value: number | string; barcode?: string }[];
  goodsParamList?: { name: string; value?: string }[];
  goodsImgList?: {
    imgName?: string;
    indx?: number;
    type?: number;
    imgFile?: { url?: string; fileName?: string; suffix?: string };
  }[];
}
