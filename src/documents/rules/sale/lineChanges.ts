import type { GoodsLine, SaleLine } from '../lines/goodsLine';
import type { LineList, SaleDocument } from './saleDocument';

/** What makes a line one of its list, whatever it was where it came from. */
const marks = {
  sales: { gift: 0 },
  returns: { gift: 2 },
  gifts: { gift: 1, giftFrom: 1, price: 0, saleUnitPrice: 0 },
} as const;

export type PickedList = keyof typeof marks;

/** A line from a picker or the scanner as one of this list. */
export function lineFor(list: PickedList, picked: SaleLine): SaleLine {
  return { ...picked, ...marks[list] };
}

export function listOf({ gift, giftFrom }: GoodsLine): LineList {
  if (gift === 1) return giftFrom === 0 ? 'promotionGifts' : 'gifts';
  return gift === 2 ? 'returns' : 'sales';
}

function same(a: GoodsLine, b: GoodsLine): boolean {
  return b.key ? a.key === b.key : a.goodsId === b.goodsId && a.rangeId === b.rangeId;
}

export function replaceLine(document: SaleDocument, line: SaleLine): SaleDocument {
  const list = listOf(line);
  return { ...document, [list]: document[list].map((old) => (same(old, line) ? line : old)) };
}

export function removeLine(document: SaleDocument, line: SaleLine): SaleDocument {
  const list = listOf(line);
  return { ...document, [list]: document[list].filter((old) => !same(old, line)) };
}

export function withoutGifts(document: SaleDocument): SaleDocument {
  return { ...document, gifts: [], promotionGifts: [] };
}
