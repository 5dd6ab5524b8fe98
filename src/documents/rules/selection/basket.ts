import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { stockAmount } from '../amounts/sumLines';

/** What baskets read of a goods row; the whole row travels with the line. */
export interface BasketGoods {
  id?: number | null;
  goodsId?: number;
  goodsName?: string;
  name?: string | null;
  barcode?: string | null;
  packNorms?: string | null;
  unit?: string | null;
  price?: NumberLike;
  /** The smallest quantity that may be added. */
  step?: number | null;
  promotionId?: number | null;
  orientId?: number | null;
  produceDate?: string | null;
  batch?: string | null;
  note?: string | null;
  url?: string | null;
  imgUrl?: string | null;
}

/** A goods in the basket, with its quantity in the row's unit. */
export type InBasket<Row> = Row & { basicNumber: NumberLike };

const identity = ['goodsId', 'promotionId', 'produceDate', 'batch', 'orientId'] as const;

/** Whether a listed row stands for a goods that was chosen before. Lists that give no `id` are compared without it. */
export function isSameGoods(chosen: BasketGoods, row: BasketGoods): boolean {
  const same = (field: (typeof identity)[number] | 'id') => (chosen[field] ?? null) === (row[field] ?? null);
  return identity.every(same) && (!row.id || same('id'));
}

export function stepOf({ step }: BasketGoods): number {
  return step || 1;
}

/** The basket with the row at its end; nothing when it holds that goods already. */
export function addToBasket<Row extends BasketGoods>(
  basket: readonly InBasket<Row>[],
  row: Row,
): InBasket<Row>[] | undefined {
  if (basket.some((line) => isSameGoods(line, row))) return undefined;
  return [...basket, { ...row, basicNumber: stepOf(row) }];
}

export function oneStepMore<Line extends InBasket<BasketGoods>>(line: Line): Line {
  if (Number.isNaN(Number(line.basicNumber))) return line;
  return { ...line, basicNumber: toFixed(numberOf(line.basicNumber) + stepOf(line), 4) };
}

export function canStepDown(line: InBasket<BasketGoods>): boolean {
  return !(Number(line.basicNumber ?? 0) <= stepOf(line));
}

/** One step less, but never below the smallest quantity. */
export function oneStepLess<Line extends InBasket<BasketGoods>>(line: Line): Line {
  const step = stepOf(line);
  return { ...line, basicNumber: Math.max(toFixed(numberOf(line.basicNumber) - step, 4), step) };
}

export function basketCount(basket: readonly InBasket<BasketGoods>[]): number {
  return basket.reduce((sum, { basicNumber }) => toFixed(sum + numberOf(basicNumber), 4), 0);
}

export function basketLineAmount(line: InBasket<BasketGoods>): number {
  return toFixed(stockAmount(line));
}

export function basketAmount(basket: readonly InBasket<BasketGoods>[]): number {
  return basket.reduce((sum, line) => toFixed(sum + basketLineAmount(line)), 0);
}
