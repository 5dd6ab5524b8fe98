import { withNumbers } from '@/core/keys';
import { exact, numberOf, toFixed } from '@/core/numbers';
import { conversionNumstr, unitNamed } from '@/core/units';
import { saleAmount } from '../amounts/sumLines';
import type { SaleLine } from '../lines/goodsLine';
import { type CustomerPromotion, type PromotionGift, promotionKind } from './promotionTypes';

interface Reductions {
  /** Money taken off by full cuts. */
  cut: number;
  /** Paid by oriented pre-payments. */
  deduction: number;
}

interface ReachedPromotions extends Reductions {
  /** What the reached ranges give. */
  given: { gift: PromotionGift; promotion: string }[];
}

interface PromotionResult extends Reductions {
  gifts: SaleLine[];
}

/** Which of several matching ranges counts; documents differ. */
export type RangeChoice = 'first' | 'last';

const codes = ['id', 'type', 'promotionId', 'promotionType', 'orientId', 'orientType'];

type Worth = (line: SaleLine) => number;

function sumsByTie(lines: readonly SaleLine[], worth: Worth) {
  const ofPromotion = new Map<number, number>();
  const ofPrepayment = new Map<number, number>();
  const add = (sums: Map<number, number>, id: number, line: SaleLine) =>
    sums.set(id, (sums.get(id) ?? 0) + worth(line));
  for (const line of lines) {
    const { promotionId, promotionType, orientId } = withNumbers(line, codes);
    if (!promotionId) continue;
    if (promotionType === promotionKind.cut || promotionType === promotionKind.gift) {
      add(ofPromotion, promotionId, line);
    } else if (promotionType === promotionKind.prepaid && orientId) add(ofPrepayment, orientId, line);
  }
  return { ofPromotion, ofPrepayment };
}

function reachedRange({ ranges = [] }: CustomerPromotion, sum: number, choice: RangeChoice) {
  // Three lines of 33.3, 33.3 and 33.4 reach 100 only when the sum is rounded.
  const amount = toFixed(sum, 6);
  const reached = ranges.filter(({ minValue, maxValue }) => minValue <= amount && amount < maxValue);
  return choice === 'first' ? reached[0] : reached.at(-1);
}

/** Gifts are counted in the basic unit, whatever unit the promotion names. */
function giftLine(gift: PromotionGift, promotionName: string): SaleLine {
  const { gus = [], tus = [], number, unit: givenUnit = '' } = gift;
  const unit = gus[0]?.unitName ?? givenUnit;
  const value = (unitNamed(tus, givenUnit) ?? unitNamed(gus, givenUnit))?.value;
  const units = gus.length > 0 ? gus : [{ unitName: unit, value: 1 }];
  const inBasic = gus.length > 0 ? numberOf(gift.basicNumber) : number;
  const basicNumber = gus.length > 0 && value !== undefined ? exact(number * value) : inBasic;
  return {
    ...gift,
    gus: units,
    unit,
    basicNumber,
    number: basicNumber,
    gift: 1,
    giftFrom: 0,
    saleUnit: unit,
    saleUnitNumber: basicNumber,
    maxUnit: '',
    maxUnitNumber: '',
    numberStr: conversionNumstr(units, basicNumber, unit),
    note: promotionName,
    price: 0,
    saleUnitPrice: 0,
  };
}

/** What promotions make of the sold lines, with the gifts as they name them. */
export function reachedPromotions(
  sold: readonly SaleLine[],
  promotions: readonly CustomerPromotion[],
  choice: RangeChoice,
  worth: Worth = saleAmount,
): ReachedPromotions {
  const { ofPromotion, ofPrepayment } = sumsByTie(sold, worth);
  const result: ReachedPromotions = { cut: 0, deduction: 0, given: [] };
  for (const promotion of promotions.map((one) => withNumbers(one, codes))) {
    if (promotion.type === promotionKind.prepaid) {
      const sum = ofPrepayment.get(promotion.orientId ?? 0) ?? 0;
      if (promotion.orientType === 2) result.deduction += sum;
      if (promotion.orientType === 1) result.deduction += Math.min(numberOf(promotion.orientMoney), sum);
      continue;
    }
    const sum = ofPromotion.get(promotion.id) ?? 0;
    const range = sum > 0 ? reachedRange(promotion, sum, choice) : undefined;
    if (!range) continue;
    if (promotion.type === promotionKind.cut) result.cut += numberOf(range.promotionValue);
    if (promotion.type === promotionKind.gift) {
      const gifts = (promotion.giftList ?? []).filter(({ rangeId }) => rangeId === range.id);
      result.given.push(...gifts.map((gift) => ({ gift, promotion: promotion.name })));
    }
  }
  return result;
}

/** What the customer's promotions make of the sold lines. Returned goods lower no promotion's sum. */
export function applyPromotions(
  sold: readonly SaleLine[],
  promotions: readonly CustomerPromotion[],
  choice: RangeChoice = 'last',
): PromotionResult {
  const { given, ...reductions } = reachedPromotions(sold, promotions, choice);
  return { ...reductions, gifts: given.map(({ gift, promotion }) => giftLine(gift, promotion)) };
}
