import { toFixed } from '@/core/numbers';
import { priceChange, sumLines } from '../amounts/sumLines';
import type { GoodsLine } from '../lines/goodsLine';
import { applyPromotions, type RangeChoice } from '../promotions/applyPromotions';
import type { CustomerPromotion } from '../promotions/promotionTypes';
import type { SaleHeader, SaleLines } from './saleDocument';

/** How one kind of sales document adds up its header. */
export interface TotalsRules {
  /** Without it promotions change nothing: what they once took off and gave stays. */
  range?: RangeChoice;
  /** Decimals of the sums; `Infinity` leaves them unrounded. */
  digits: number;
  /** Decimals of the gifts' quantity. */
  giftDigits: number;
  /** Whether the total quantity takes in returns and gifts or counts the sold lines alone. */
  totalNumber: 'all' | 'sold';
  /** Whether the gifts' quantity takes in those of promotions. */
  addProNumber: 'byHand' | 'all';
  /** Promotions make no gifts: the document's own stay as they are. */
  keepsGifts?: boolean;
  /** With its last sold line gone, the document keeps the sums that it had. */
  keepsLastSums?: boolean;
  /** Amounts are left as they are, for users who may not see prices. */
  quantitiesOnly?: boolean;
  /** The sold lines settle what their prices changed by; gifts among them don't count. */
  adjustsPrices?: boolean;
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

function sumSold(sales: readonly GoodsLine[], { adjustsPrices }: TotalsRules) {
  if (!adjustsPrices) return sumLines(sales);
  const counted = sales.filter(({ gift }) => gift !== 1);
  return sumLines(counted, priceChange);
}

/** The header's sums and the gifts that follow from the lines and the customer's promotions. */
export function saleTotals(
  lines: SaleLines,
  promotions: readonly CustomerPromotion[],
  rules: TotalsRules,
): SaleTotals {
  const sold = sumSold(lines.sales, rules);
  const returned = sumLines(lines.returns);
  const byHand = sumLines(lines.gifts);
  const given = rules.range && applyPromotions(lines.sales, promotions, rules.range);
  // A customer without promotions keeps the gifts that the stored document came with.
  const promotionGifts =
    given && promotions.length > 0 && !rules.keepsGifts
      ? withNotes(given.gifts, lines.promotionGifts)
      : lines.promotionGifts;
  const free = byHand.quantity + (rules.addProNumber === 'all' ? sumLines(promotionGifts).quantity : 0);
  const total = sold.quantity + (rules.totalNumber === 'all' ? returned.quantity + byHand.quantity : 0);
  const rounded = (value: number) => toFixed(value, rules.digits);
  const quantities = {
    totalNumber: rounded(total),
    saleNumber: rounded(sold.quantity),
    addReturnProNumber: rounded(returned.quantity),
    addProNumber: toFixed(free, rules.giftDigits),
  };
  const amounts = {
    totalAmount: rounded(sold.amount - returned.amount),
    saleAmount: rounded(sold.amount),
    backPrice: rounded(returned.amount),
    ...(given && { fullCutAmount: rounded(given.cut), orientMoney: rounded(given.deduction) }),
  };
  return { promotionGifts, header: rules.quantitiesOnly ? quantities : { ...quantities, ...amounts } };
}
