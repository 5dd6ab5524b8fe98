import { toFixed } from '@/core/numbers';
import { saleAmount, sumLines } from '../amounts/sumLines';
import type { SaleLine } from '../lines/goodsLine';
import { applyPromotions, type RangeChoice } from '../promotions/applyPromotions';
import type { SaleDocument, SaleHeader, SaleLines } from './saleDocument';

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
  const entries = Object.entries(sums).map(([name, value]) => [name, toFixed(value, digits)]);
  return Object.fromEntries(entries) as Sums;
}

export function withHeader(document: SaleDocument, fields: Partial<SaleHeader>): SaleDocument {
  return { ...document, header: { ...document.header, ...fields } };
}

/** Gifts are made anew at every change; what was noted on them stays. */
function withNotes(made: readonly SaleLine[], held: readonly SaleLine[]): SaleLine[] {
  return made.map((gift) => {
    const before = held.find(({ goodsId, rangeId }) => goodsId === gift.goodsId && rangeId === gift.rangeId);
    return before ? { ...gift, note: before.note } : gift;
  });
}

/** What the customer's promotions take off the document and give to it. */
export function promotionResults({ sales, promotions, promotionGifts }: SaleDocument, choice: RangeChoice) {
  const { cut, deduction, gifts } = applyPromotions(sales, promotions, choice);
  return {
    off: { fullCutAmount: cut, orientMoney: deduction },
    // A customer without promotions keeps the gifts that the stored document came with.
    promotionGifts: promotions.length > 0 ? withNotes(gifts, promotionGifts) : promotionGifts,
  };
}
