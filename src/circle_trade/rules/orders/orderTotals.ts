import { exact, numberOf, toFixed } from '@/core/numbers';
import { unitNamed } from '@/core/units';
import {
  type DocumentAmounts,
  moneyFigures,
  type PromotionGift,
  proposeFundFees,
  reachedPromotions,
  saleAmount,
  worthOf,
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

/** Gifts that the order has already are stored under its own ids; those in a promotion are not order lines. */
function withIds(made: readonly OrderLine[], held: readonly OrderLine[]): OrderLine[] {
  const left = [...held];
  return made.map((gift) => {
    const place = left.findIndex(
      ({ goodsId, basicNumber }) => goodsId === gift.goodsId && basicNumber === gift.basicNumber,
    );
    const [before] = place < 0 ? [] : left.splice(place, 1);
    return { ...gift, id: before?.id };
  });
}

/** What promotions take off and give. Until the supplier's are known, what the order holds of them stays. */
function promoted({ header, sales, promotions, promotionGifts }: CircleOrder) {
  if (!promotions) {
    const { fullCutAmount, orientMoney } = header;
    return { fullCutAmount, orientMoney, promotionGifts };
  }
  const { cut, deduction, given } = reachedPromotions(sales, promotions, 'first', lineAmount);
  return {
    fullCutAmount: exact(cut),
    orientMoney: exact(deduction),
    promotionGifts:
      promotions.length > 0
        ? withIds(
            given.map(({ gift }) => giftLine(gift)),
            promotionGifts,
          )
        : promotionGifts,
  };
}

/**
 * Whether the order shows what it was stored with: its lines are still worth the same. One that has just come from the
 * cart was not promoted yet.
 */
function isSettled({ sales, stored }: CircleOrder): boolean {
  if (!stored || stored.worth !== worthOf({ sales, returns: [] })) return false;
  const { fullCutAmount, orientMoney } = stored.header;
  return numberOf(fullCutAmount) > 0 || numberOf(orientMoney) > 0 || stored.promotionGifts.length > 0;
}

function amountsOf(order: CircleOrder) {
  const { sales, stored } = order;
  if (stored && isSettled(order)) {
    const { totalAmount, totalNumber, fullCutAmount, orientMoney } = stored.header;
    return {
      amounts: { totalAmount, totalNumber, fullCutAmount, orientMoney },
      promotionGifts: stored.promotionGifts,
    };
  }
  const { promotionGifts, ...reductions } = promoted(order);
  const totalNumber = sum(sales.map(({ saleUnitNumber }) => numberOf(saleUnitNumber)));
  return { amounts: { totalAmount: sum(sales.map(lineAmount)), totalNumber, ...reductions }, promotionGifts };
}

/** As much as allowed from the fees and the rest from the fund. */
function proposedFunds(amounts: DocumentAmounts, { leftMoney, leftCost, orderCostRadio }: CircleOrderLimits) {
  const { fund, fees } = proposeFundFees(
    { net: moneyFigures(amounts).net, paid: 0 },
    { leftMoney: numberOf(leftMoney), leftCost: numberOf(leftCost), orderCostRadio },
  );
  return { fund: toFixed(exact(fund)), fees };
}

/** Brings a draft's sums, promotion gifts, fund and fees in line with its goods. `demanded`: goods came or went. */
export function circleOrderTotals(order: CircleOrder, demanded = false): CircleOrder {
  if (!isDraft(order)) return order;
  const { header, limits } = order;
  const refilled = order.refilled || demanded;
  const { amounts, promotionGifts } = amountsOf(order);
  const known = limits && order.promotions;
  const paid =
    refilled && known
      ? proposedFunds(amounts, limits)
      : { fund: toFixed(header.fund), fees: toFixed(header.fees, 2, true) };
  return {
    ...order,
    header: {
      ...header,
      ...paid,
      totalAmount: toFixed(amounts.totalAmount),
      totalNumber: toFixed(amounts.totalNumber),
      fullCutAmount: toFixed(amounts.fullCutAmount),
      orientMoney: toFixed(amounts.orientMoney),
    },
    promotionGifts,
    refilled: refilled && !known,
  };
}
