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

/** Gifts are made anew at every change; what was typed on them stays. A stored gift does not tell its range. */
function withTyped(made: readonly SaleLine[], held: readonly SaleLine[]): SaleLine[] {
  return made.map((gift) => {
    const before = held.find(
      ({ goodsId, rangeId }) => goodsId === gift.goodsId && (rangeId ?? gift.rangeId) === gift.rangeId,
    );
    if (!before) return gift;
    const { note, produceDate, batch, baseNumber } = before;
    return { ...gift, note, produceDate, batch, baseNumber };
  });
}

interface PromotedAmounts {
  amounts: Pick<SaleHeader, 'totalAmount' | 'fullCutAmount' | 'orientMoney'>;
  promotionGifts: SaleLine[];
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
  const { header, sales, promotions, promotionGifts, stored } = document;
  const sums = saleSums(document);
  const { totalAmount } = rounded({ totalAmount: sums.sales.amount - sums.returns.amount }, digits);
  if (stored && isUntouched(document)) {
    const { fullCutAmount, orientMoney } = stored.header;
    return {
      amounts: { totalAmount: stored.header.totalAmount ?? totalAmount, fullCutAmount, orientMoney },
      promotionGifts: withTyped(stored.promotionGifts, promotionGifts),
    };
  }
  if (!promotions) {
    const { fullCutAmount, orientMoney } = header;
    return { amounts: { totalAmount, fullCutAmount, orientMoney }, promotionGifts };
  }
  const { cut, deduction, gifts } = applyPromotions(sales, promotions, choice);
  return {
    amounts: { totalAmount, ...rounded({ fullCutAmount: cut, orientMoney: deduction }, digits) },
    // A customer without promotions keeps the gifts that the stored document came with.
    promotionGifts: promotions.length > 0 ? withTyped(gifts, promotionGifts) : promotionGifts,
  };
}
