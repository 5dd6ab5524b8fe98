import { getGoodsKey } from '@/core/keys';
import { exact, toFixed } from '@/core/numbers';
import { saleAmount, sumLines } from '../amounts/sumLines';
import type { SaleLine } from '../lines/goodsLine';
import { applyPromotions, type RangeChoice } from '../promotions/applyPromotions';
import type { SaleDocument, SaleHeader, SaleLines } from './saleDocument';

/** What each sold and returned line is worth, and which promotion it stands under. */
export function worthOf({ sales, returns }: Pick<SaleLines, 'sales' | 'returns'>): string {
  return [...sales, ...returns].map((line) => `${getGoodsKey(line)}=${toFixed(saleAmount(line), 6)}`).join();
}

/** Whether a stored document's lines are still worth, for its own customer, what they were when it was opened. */
export function isUntouched(document: SaleDocument): boolean {
  const { stored, customerId } = document;
  return stored?.header.merchantId === customerId && stored.worth === worthOf(document);
}

/** What each list of a sales document comes to. */
export function saleSums({ sales, returns, gifts, promotionGifts }: SaleLines) {
  return {
    sales: sumLines(sales, saleAmount),
    returns: sumLines(returns, saleAmount),
    gifts: sumLines(gifts, saleAmount),
    promotionGifts: sumLines(promotionGifts, saleAmount),
  };
}

/** Sums with the decimals that a header keeps of them. */
export function rounded<Sums extends Record<string, number>>(sums: Sums, digits: number): Sums {
  const entries = Object.entries(sums).map(([name, value]) => [name, toFixed(exact(value), digits)]);
  return Object.fromEntries(entries) as Sums;
}

export function withHeader(document: SaleDocument, fields: Partial<SaleHeader>): SaleDocument {
  return { ...document, header: { ...document.header, ...fields } };
}

type Gifts = Pick<SaleDocument, 'promotionGifts' | 'waitingGifts'>;

/** Stored gifts have a key and tell no range, those that a promotion has just made the other way round. */
function sameGift(a: SaleLine, b: SaleLine): boolean {
  if (a.key && b.key) return a.key === b.key;
  return a.goodsId === b.goodsId && (!a.rangeId || !b.rangeId || a.rangeId === b.rangeId);
}

/** Gifts are made anew at every change. They stay the lines that they were, with what was typed on them; gone ones wait. */
function withTyped(made: readonly SaleLine[], { promotionGifts, waitingGifts = [] }: Gifts): Gifts {
  const held = [...promotionGifts, ...waitingGifts];
  const typed = made.map((gift) => {
    const same = held.filter((other) => sameGift(gift, other));
    // Two promotions may give the same goods: each gift is noted with its promotion.
    const before = same.find(({ note }) => note === gift.note) ?? same[0];
    // The id that a gift has in its promotion is no line's.
    const id = gift.key ? gift.id : before?.id;
    if (!before) return { ...gift, id };
    held.splice(held.indexOf(before), 1);
    const { note, produceDate, batch, baseNumber } = before;
    return { ...gift, id, note, produceDate, batch, baseNumber };
  });
  return { promotionGifts: typed, waitingGifts: held };
}

interface PromotedAmounts extends Gifts {
  amounts: Pick<SaleHeader, 'totalAmount' | 'fullCutAmount' | 'orientMoney'>;
}

/**
 * What a document comes to with its customer's promotions, and what they give to it. A stored document keeps what it
 * was stored with until a line is worth something else, even where a promotion has ended since.
 */
export function promotedAmounts(
  document: SaleDocument,
  choice: RangeChoice,
  digits: number,
): PromotedAmounts {
  const { header, sales, promotions, promotionGifts, waitingGifts, stored } = document;
  const sums = saleSums(document);
  const { totalAmount } = rounded({ totalAmount: sums.sales.amount - sums.returns.amount }, digits);
  if (stored && isUntouched(document)) {
    const { fullCutAmount, orientMoney } = stored.header;
    return {
      amounts: { totalAmount: stored.header.totalAmount ?? totalAmount, fullCutAmount, orientMoney },
      ...withTyped(stored.promotionGifts, document),
    };
  }
  if (!promotions) {
    const { fullCutAmount, orientMoney } = header;
    return { amounts: { totalAmount, fullCutAmount, orientMoney }, promotionGifts, waitingGifts };
  }
  const { cut, deduction, gifts } = applyPromotions(sales, promotions, choice);
  return {
    amounts: { totalAmount, ...rounded({ fullCutAmount: cut, orientMoney: deduction }, digits) },
    // A customer without promotions keeps the gifts that the stored document came with.
    ...(promotions.length > 0 ? withTyped(gifts, document) : { promotionGifts, waitingGifts }),
  };
}
