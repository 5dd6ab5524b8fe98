import { exact, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { perUnit } from '@/core/units';
import type { Warehouse } from '@/documents/rules';

interface GoodsStockPrice {
  priceTypeId: number;
  priceTypeName?: string;
  /** Per basic unit. */
  price?: NumberLike;
}

/** The stock of one goods over the chosen warehouses. */
export interface GoodsStock {
  goodsId: number;
  code?: string;
  goodsName?: string;
  packNorms?: string;
  imgUrl?: string;
  baseNumber?: NumberLike;
  unit?: string;
  numberStr?: string;
  /** Cost per basic unit; the service leaves it out for roles that may not see it. */
  arrivePrice?: NumberLike;
  goodsPrices?: GoodsStockPrice[];
  gus?: readonly { unitName?: string; value: number }[];
}

/** The two ways to look at the stock, in the order of their tabs. */
export const stockViews = {
  realTime: { title: '实时库存', path: '/inventory/info/remind/real/list', pull: 'restart', yuan: ' 元' },
  /** Without what documents on their way will take. Tells what the goods are worth, too. */
  available: { title: '可用库存', path: '/inventory/info/remind/list', pull: 'reload', yuan: '元' },
} as const;

export type StockViewName = keyof typeof stockViews;

/** The price type that stands for what the goods cost. */
export const costPriceType = -1;

const times = (a: NumberLike, b: NumberLike) => toFixed(exact(numberOf(a) * numberOf(b)));

interface StockFigures {
  stock: string;
  firstPrice?: string;
  /** Per basic unit, and of all that is there. */
  cost?: { each: string; all: string };
  /** The first sales price in each of the goods' units, and what the available stock is worth at it. */
  sale?: { name: string; prices: string[]; worth?: string };
}

export function stockFigures(
  { unit = '', baseNumber, arrivePrice, ...goods }: GoodsStock,
  view: StockViewName,
): StockFigures {
  const { yuan } = stockViews[view];
  const prices = goods.goodsPrices ?? [];
  const [first] = prices;
  const sale = prices.find(({ priceTypeId }) => priceTypeId !== costPriceType);
  return {
    stock: goods.numberStr || `${toFixed(baseNumber)}${unit}`,
    firstPrice: first && `${first.priceTypeName ?? ''}：${perUnit(`${toFixed(first.price)}`, unit)}`,
    cost:
      numberOf(arrivePrice) > 0
        ? {
            each: perUnit(`${toFixed(arrivePrice)}元 `, unit).trimEnd(),
            all: `${times(arrivePrice, baseNumber)}元`,
          }
        : undefined,
    sale: sale && {
      name: sale.priceTypeName ?? '',
      prices: (goods.gus ?? []).map(({ value, unitName }) =>
        perUnit(`${times(value, sale.price)}${yuan}`, unitName),
      ),
      worth: view === 'available' ? `${times(sale.price, baseNumber)}元` : undefined,
    },
  };
}

/** All warehouses that a worker keeps, else the main ones. */
export function ownWarehouses<Kept extends Pick<Warehouse, 'chargerId' | 'major'>>(
  warehouses: readonly Kept[],
  workerId: number | undefined,
): Kept[] {
  const own = warehouses.filter(({ chargerId }) => workerId !== undefined && chargerId === workerId);
  return own.length > 0 ? own : warehouses.filter(({ major }) => major === 1);
}
