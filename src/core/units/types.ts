import type { NumberLike } from '../numbers';

export interface GoodsUnit {
  unitName: string;
  /** Basic units in one of this unit; 1 for the basic unit. */
  value: number;
  unitPrice?: NumberLike;
  barcode?: string | null;
}

/** Ascending by `value`: the basic unit first, the largest last. */
export type UnitList = readonly GoodsUnit[] | null | undefined;

export interface StockBatch {
  produceDate?: string | null;
  batch?: string | null;
  /** Stock in basic units. */
  baseNumber?: NumberLike;
  warehouseName?: string | null;
  produceEnable?: number | null;
}

/** The quantity and price fields of a document line. Values of fields stay the text that was typed. */
export interface LineQuantity {
  gus?: GoodsUnit[] | null;
  /** Name of the basic unit. */
  unit?: string | null;
  /** The stored quantity, in basic units. */
  basicNumber?: NumberLike;
  /** Two-field entry: count of the largest unit. Sale-unit entry: quantity in sale units. */
  number?: NumberLike;
  /** Two-field entry: basic units beside the count of the largest unit. */
  basicNumberValue?: NumberLike;
  numberStr?: string | null;
  /** 0: the typed price is per basic unit; 1: per largest unit. */
  unitType?: number | null;
  /** The unit that the typed price refers to. */
  unitValue?: string | null;
  /** Price per basic unit. */
  price?: NumberLike;
  priceValue?: NumberLike;
  saleUnit?: string | null;
  /** Count of the sale unit beside the largest units. */
  saleUnitNumber?: NumberLike;
  saleUnitPrice?: NumberLike;
  maxUnit?: string | null;
  maxUnitNumber?: NumberLike;
  /** A line with a barcode takes whole basic units only. */
  barcode?: string | null;
  note?: string | null;
  sgpbs?: StockBatch[] | null;
  produceDate?: string | null;
  batch?: string | null;
  /** Stock of the chosen batch. */
  baseNumber?: NumberLike;
}
