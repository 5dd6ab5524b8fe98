import { type GoodsIdentity, getGoodsKey } from '@/core/keys';
import { type NumberLike, numberOf } from '@/core/numbers';
import type { LineQuantity } from '@/core/units';

/**
 * One goods line of a document on screen. It carries the whole row of the goods list it was picked from; only the
 * fields that screens read are named here.
 */
export interface GoodsLine extends LineQuantity {
  /** The line's identity on screen; never sent. Gifts made by a promotion have none. */
  key?: string;
  /** Of a line that the service has stored. */
  id?: number | '' | null;
  goodsId: number;
  goodsName: string;
  code?: string | null;
  norms?: string | null;
  packNorms?: string | null;
  brandName?: string | null;
  /** How long the goods keep. */
  days?: NumberLike;
  /** The smallest quantity that may be added, in basic units. */
  step?: number | null;
  produceEnable?: number | null;
  batchEnable?: number | null;
  /** Cost price per basic unit. */
  arrivePrice?: NumberLike;
  stock?: NumberLike;
  /** Of a general product: the goods that it is put together from. */
  childGoods?: readonly object[] | null;
  lastPurchasePrice?: NumberLike;
  promotionId?: number | null;
  /** 1 full cut, 2 full gift, 3 special price, 4 draws on an oriented pre-payment. */
  promotionType?: number | null;
  orientId?: number | null;
  /** 1 pre-paid money, 2 pre-paid goods. */
  orientType?: number | null;
  /** The pre-payment to another supplier that these goods were offered with, in case he is chosen; never sent. */
  otherTie?: Pick<GoodsLine, 'orientId' | 'orientType'> & {
    /** That supplier. Only returned goods need it: no list tells whose their pre-payment is. */
    supplierId?: number;
  };
  /** Pre-paid goods left, in sales goods lists. */
  orientNumber?: NumberLike;
  /** Pre-paid goods left, in purchase and stock goods lists. */
  remainNumber?: NumberLike;
  /** Pre-paid goods left under a promotion. */
  orientRemainNumber?: NumberLike;
  /** 0 ordinary, 1 gift, 2 returned. */
  gift?: number | null;
  /** Of gifts: 0 given by a promotion, 1 added by hand. */
  giftFrom?: number | null;
  /** The range of a promotion that gives this gift. */
  rangeId?: number | null;
  /** The supplier, in goods lists of all of them. */
  merchantId?: number | null;
  merchantName?: string | null;
  url?: string | null;
  imgUrl?: string | null;
  /** A stored sales line keeps the name of its sale unit here ... */
  basicUnit?: string | null;
  /** ... and the price of that unit here. */
  reservedNumber5?: NumberLike;
  /** In price adjustments: the price of that unit at which the goods were sold. */
  reservedNumber3?: NumberLike;
}

/**
 * Sold goods. `number` counts the unit that they are sold in, `saleUnitPrice` is the price of one. Orders, out-bound
 * documents, returns and adjustments hold these.
 */
export interface SaleLine extends GoodsLine {
  saleUnitPrice: NumberLike;
}

/**
 * Goods that are bought or moved. `number` counts whole largest units, `basicNumberValue` the basic units beside them;
 * `price` is the price of a basic unit.
 */
export interface StockLine extends GoodsLine {
  basicNumberValue: NumberLike;
}

/** The goods pickers work on either kind of line; who opened them knows which. */
export const asSaleLine = (line: GoodsLine): SaleLine => ({ ...line, saleUnitPrice: line.saleUnitPrice });
export const asStockLine = (line: GoodsLine): StockLine => ({
  ...line,
  basicNumberValue: line.basicNumberValue,
});

interface OfferedGoods extends GoodsIdentity {
  batch?: string | null;
  merchantId?: number | null;
  supplierCompanyId?: number;
}

/** What tells the rows of a goods list apart: it may offer the same goods from several suppliers, and each batch by itself. */
export const goodsRowKey = ({ merchantId, supplierCompanyId, ...goods }: OfferedGoods): string =>
  `${supplierCompanyId ?? merchantId}-${getGoodsDateBatchKey(goods)}`;

/** A goods as it comes in a list. Some lists know it by `id` and `name`. */
export interface ListedGoods {
  id?: NumberLike;
  goodsId?: number | null;
  name?: string | null;
  goodsName?: string | null;
}

/** The goods as documents know it, from whatever list. Only the lines of stored documents have an `id` of their own. */
export function readGoods<Row extends ListedGoods>({ id, name, ...row }: Row) {
  return { ...row, goodsId: row.goodsId || numberOf(id), goodsName: row.goodsName || name || '' };
}

/** Pickers and scan panels refuse two lines that share goods, production date and batch. */
export function getGoodsDateBatchKey(line: GoodsIdentity & { batch?: string | null }): string {
  return `${getGoodsKey(line)}_${line.produceDate || 'nodate'}-${line.batch || 'nobatch'}`;
}
