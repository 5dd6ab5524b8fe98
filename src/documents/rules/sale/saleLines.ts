import { numberOf, toFixed } from '@/core/numbers';
import { type GoodsUnit, type UnitList, unitNamed } from '@/core/units';
import {
  badDate,
  type LineCheck,
  laterThan,
  noBatch,
  noDate,
  noPrice,
  noQuantity,
} from '../checks/checkLines';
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
  return { ...document, gifts: [], promotionGifts: [], waitingGifts: undefined };
}

/** What one customer pays for goods, by unit. */
export interface CustomerGoodsPrice {
  goodsId: number;
  gus?: GoodsUnit[];
}

/** The goods whose prices depend on the customer. */
export function goodsToReprice(lines: readonly SaleLine[]): number[] {
  return lines.filter(({ goodsName, gift }) => goodsName && gift !== 1).map(({ goodsId }) => goodsId);
}

/** The unit at a customer's price. It may have been resized since the goods were sold. */
function pricedUnit(unit: GoodsUnit, prices: UnitList): GoodsUnit {
  const { unitPrice, value } = unitNamed(prices, unit.unitName) ?? {};
  return { ...unit, unitPrice: toFixed((numberOf(unitPrice) / (value || 1)) * unit.value, 4) };
}

/**
 * Gives the lines whose goods were asked for another customer's prices, in every unit; goods that he has no price for cost
 * 0 and are refused at the save. Lines that came after the question have his prices already.
 */
export function repriceSalesLines(
  lines: readonly SaleLine[],
  asked: readonly number[],
  answer: readonly CustomerGoodsPrice[],
): SaleLine[] {
  return lines.map((line) => {
    if (!asked.includes(line.goodsId)) return line;
    const prices = answer.find(({ goodsId }) => goodsId === line.goodsId)?.gus;
    const gus = line.gus?.map((unit) => pricedUnit(unit, prices));
    const { unitPrice, value } = unitNamed(gus, line.saleUnit) ?? unitNamed(prices, line.saleUnit) ?? {};
    const price = toFixed(numberOf(unitPrice) / (value || 1));
    return { ...line, gus, saleUnitPrice: toFixed(unitPrice), price };
  });
}

interface Wording {
  /** Whether the user sees prices. */
  priced: boolean;
  noDate: string;
  badDate: string;
  /** How many days ahead a production date may lie. */
  daysAhead?: number;
}

/** What the lines of an order must hold; new and stored orders word it differently. */
export function orderLineChecks(words: Wording): readonly LineCheck[] {
  return [
    { fails: noQuantity, text: '没有填写数量' },
    ...(words.priced ? [{ fails: noPrice('saleUnitPrice'), text: '没有填写价格' }] : []),
    { fails: noDate, text: words.noDate },
    { fails: badDate, text: words.badDate },
    { fails: laterThan(words.daysAhead ?? 0), text: '的生产日期不能大于今天！' },
    { fails: noBatch, text: '没有填写批次' },
  ];
}
