/** Typed values stay the text that was typed; values that the client computes are numbers. */
export type Typed = string | number;

export interface GoodsUnitEntry {
  id?: number | null;
  unitName?: string;
  /** Basic units in one of this unit. */
  value: Typed;
  barcode?: string;
}

export interface GoodsPrice {
  goodsId: number;
  priceTypeId: number;
  priceTypeName?: string;
  unit?: string;
  price: Typed;
}

export interface PriceType {
  id: number;
  name: string;
}

export interface GoodsImage {
  companyGoodsImg?: { id: number | null; imgName?: string; indx: number; type: number };
  miniioFile?: { id: number | null; fileName?: string; suffix?: string; url?: string };
}

interface GoodsParameter {
  id?: number;
  name: string;
  value?: string;
}

/** The goods master record, as the editor shows it and the service keeps it. */
export interface CompanyGoods {
  id?: number | null;
  barcode?: string;
  name?: string;
  unit?: string;
  days?: Typed;
  categoryId?: Typed;
  categoryName?: string;
  packNorms?: string;
  arrivePrice?: Typed;
  productionPlace?: string;
  price?: Typed;
  /** The latest purchase price. */
  reserved4?: Typed;
  companyGoodsUnitsList?: GoodsUnitEntry[];
  goodsPriceVoList?: GoodsPrice[];
  code?: string;
  brandName?: string;
  brandId?: Typed;
  producer?: string;
  producerId?: number | null;
  departId?: Typed;
  departName?: string;
  storeCondition?: string;
  step?: Typed;
  supplierId?: Typed;
  supplierName?: string;
  goodsSupplier?: { supplierId?: Typed; supplierName?: string } | null;
  norms?: string;
  indx?: Typed;
  afterSale?: Typed;
  classiId?: Typed;
  classiTitle?: string;
  goodsCustomParamVoList?: GoodsParameter[];
  dailyCapacity?: string;
  companyGoodsImgVoList?: GoodsImage[];
  note?: string;
  platGoodsId?: number;
}
