import { toFixed } from '@/core/numbers';
import { sumLines } from '../amounts/sumLines';
import type { GoodsLine } from '../lines/goodsLine';
import { applyPromotions, type RangeChoice } from '../promotions/applyPromotions';
import type { CustomerPromotion } from '../promotions/promotionTypes';
import type { SaleHeader, SaleLines } from './saleDocument';

/** How one kind of sales document adds up its header. */
export interface TotalsRules {
  range: RangeChoice;
  /** Decimals of the sums. */
  digits: number;
  /** Decimals of the gifts' quantity. */
  giftDigits: number;
  /** Whether the total quantity takes in returns and gifts or counts the sold lines alone. */
  totalNumber: 'all' | 'sold';
  /** Whether the gifts' quantity takes in those of promotions. */
  addProNumber: 'byHand' | 'all';
}

export interface SaleTotals {
  header: SaleHeader;
  promotionGifts: SaleLines['promotionGifts'];
}

/** Gifts are made anew at every change; what was noted on them stays. */
function withNotes(made: readonly GoodsLine[], held: readonly GoodsLine[]): GoodsLine[] {
  return made.map((gift) => {
    const before = held.find(({ goodsId, rangeId }) => goodsId === gift.goodsId && rangeId === gift.rangeId);
    return before ? { ...gift, note: before.note } : gift;
  });
}

/** The header's sums and the gifts that follow from the lines and the customer's promotions. */
export function saleTotals(
  lines: SaleLines,
  promotions: readonly CustomerPromotion[],
  rules: TotalsRules,
): SaleTotals {
  const sold = sumLines(lines.sales);
  const returned = sumLines(lines.returns);
  const byHand = sumLines(lines.gifts);
  const { cut, deduction, gifts } = applyPromotions(lines.sales, promotions, rules.range);
  // A customer without promotions keeps the gifts that the stored document came with.
  const promotionGifts =
    promotions.length > 0 ? withNotes(gifts, lines.promotionGifts) : lines.promotionGifts;
  const given = byHand.quantity + (rules.addProNumber === 'all' ? sumLines(promotionGifts).quantity : 0);
  const total = sold.quantity + (rules.totalNumber === 'all' ? returned.quantity + byHand.quantity : 0);
  const rounded = (value: number) => toFixed(value, rules.digits);
  return {
    promotionGifts,
    header: {
      totalAmount: rounded(sold.amount - returned.amount),
      totalNumber: rounded(total),
      fullCutAmount: rounded(cut),
      orientMoney: rounded(deduction),
      saleNumber: rounded(sold.quantity),
      saleAmount: rounded(sold.amount),
      addReturnProNumber: rounded(returned.quantity),
      backPrice: rounded(returned.amount),
      addProNumber: toFixed(given, rules.giftDigits),
    },
  };
}
