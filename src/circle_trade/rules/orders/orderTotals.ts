import { exact, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { unitNamed } from '@/core/units';
import {
  type DocumentAmounts,
  moneyFigures,
  type PromotionGift,
  proposeFundFees,
  reachedPromotions,
  saleAmount,
} from '@/documents/rules';
import { type CircleOrder, type CircleOrderLimits, isDraft, type OrderLine } from './circleOrder';

/** What a line costs: the sums of the order keep four decimals of it. */
export const lineAmount = (line: OrderLine): number => toFixed(saleAmount(line), 4);

const sum = (amounts: readonly number[]) => exact(amounts.reduce((total, amount) => total + amount, 0));

/** Gifts are counted in the unit that the promotion names. */
function giftLine(gift: PromotionGift): OrderLine {
  const { number, unit = '', gus, tus } = gift;
  const value = (unitNamed(gus, unit) ?? unitNamed(tus, unit))?.value || 1;
  return {
    ...gift,
    unit: gus?.[0]?.unitName ?? unit,
    saleUnit: unit,
    saleUnitNumber: number,
    number,
    numberStr: `${number}${unit}`,
    basicNumber: exact(number * value),
    saleUnitPrice: 0,
    price: 0,
    gift: 1,
    giftFrom: 0,
  };
}

/** Gifts that the service holds already keep their ids as lines; those that they have in a promotion are none. */
function withIds(made: readonly OrderLine[], stored: readonly OrderLine[] = []): OrderLine[] {
  const left = [...stored];
  return made.map((gift) => {
    const place = left.findIndex(
      ({ goodsId, basicNumber }) => goodsId === gift.goodsId && basicNumber === gift.basicNumber,
    );
    const [before] = place < 0 ? [] : left.splice(place, 1);
    return { ...gift, id: before?.id };
  });
}

/**
 * What promotions give and take off, which is never more than there is to pay. Until the supplier's are known, what the
 * order holds of them stays.
 */
function promoted(order: CircleOrder, totalAmount: number) {
  const { header, sales, promotions, promotionGifts, stored } = order;
  if (!promotions) {
    const { fullCutAmount, orientMoney } = header;
    return { fullCutAmount, orientMoney, promotionGifts };
  }
  const { cut, deduction, given } = reachedPromotions(sales, promotions, 'first', lineAmount);
  const orientMoney = Math.min(exact(deduction), totalAmount);
  const made = given.flatMap(({ gift }) => (gift.goodsId ? [giftLine(gift)] : []));
  return {
    fullCutAmount: Math.min(exact(cut), exact(totalAmount - orientMoney)),
    orientMoney,
    promotionGifts: promotions.length > 0 ? withIds(made, stored?.promotionGifts) : promotionGifts,
  };
}

/** As much as allowed from the fees and the rest from the fund. */
function proposedFunds(amounts: DocumentAmounts, { leftMoney, leftCost, orderCostRadio }: CircleOrderLimits) {
  const { fund, fees } = proposeFundFees(
    { net: moneyFigures(amounts).net, paid: 0 },
    { leftMoney: numberOf(leftMoney), leftCost: numberOf(leftCost), orderCostRadio },
  );
  return { fund: toFixed(exact(fund)), fees };
}

/** An amount as it is sent. Its text stays while it says the same: the buyer may be typing on. */
const settled = (typed: NumberLike, amount: number): NumberLike =>
  typeof typed === 'string' && numberOf(typed) === amount ? typed : amount;

/** Brings a draft's sums, promotion gifts, fund and fees in line with its goods. `demanded`: goods came or went. */
export function circleOrderTotals(order: CircleOrder, demanded = false): CircleOrder {
  if (!isDraft(order)) return order;
  const { header, limits, sales } = order;
  const refilled = order.refilled || demanded;
  const totalAmount = sum(sales.map(lineAmount));
  const { promotionGifts, ...reductions } = promoted(order, totalAmount);
  const amounts = { totalAmount, ...reductions };
  const known = limits && order.promotions;
  const paid =
    refilled && known
      ? proposedFunds(amounts, limits)
      : {
          fund: settled(header.fund, toFixed(header.fund)),
          fees: settled(header.fees, toFixed(header.fees, 2, true)),
        };
  return {
    ...order,
    header: {
      ...header,
      ...paid,
      totalAmount: toFixed(amounts.totalAmount),
      totalNumber: toFixed(sum(sales.map(({ saleUnitNumber }) => numberOf(saleUnitNumber)))),
      fullCutAmount: toFixed(amounts.fullCutAmount),
      orientMoney: toFixed(amounts.orientMoney),
    },
    promotionGifts,
    refilled: refilled && !known,
    // Other goods are worth another look at the coupons; what promotions or the service tell of them later is not.
    chosen: order.chosen && toFixed(totalAmount) === toFixed(header.totalAmount),
  };
}
