import type { NumberLike } from '@/core/numbers';
import { toFixed } from '@/core/numbers';
import { perUnit } from '@/core/units';

interface UnitPrice {
  priceTypeName?: string;
  price: NumberLike;
  unit?: string | null;
}

/** A row of the company's goods list. */
export interface GoodsItem {
  id: number;
  code?: string | null;
  name: string;
  norms?: string | null;
  barcode?: string | null;
  url?: string | null;
  /** 1 on the shelf. */
  online?: number | null;
  /** 0 invalid. */
  valid?: number | null;
  /** 1 a general product, put together from other goods. */
  type?: number | null;
  arrivePrice?: NumberLike;
  /** One for each price type and unit. */
  goodsPriceList?: UnitPrice[] | null;
}

export interface GoodsListBody {
  categoryId?: number | string | null;
  online?: string | null;
  supplierId?: number | string | null;
  condition: string | null;
  currentPage: 1;
  pageSize: number;
  valid?: string;
  sortRule?: { column: string; sort: 0 | 1 } | null;
}

/** The prices of the first price type in all units, such as 批发价：12.5/箱 1.2/瓶. */
export function firstPrices({ goodsPriceList }: GoodsItem): string {
  const prices = goodsPriceList ?? [];
  const type = prices[0]?.priceTypeName;
  const texts = prices
    .filter(({ priceTypeName }) => priceTypeName === type)
    .map(({ price, unit }) => perUnit(`${toFixed(price)}`, unit));
  return type === undefined ? '' : `${type}：${texts.join(' ')}`;
}
