import { numberOf } from '@/core/numbers';
import { hideCash, isBooked, isPrepaid, rounded, showCash, stockAmount, sumLines } from '@/documents/rules';
import { withOwnTies } from './ownTies';
import type { PurchaseDocument } from './purchaseDocument';
import { isUntouched } from './storedPurchase';

/** What the supplier was paid in advance for these goods; until it is known, what the document says. */
function prepaidOf({ header, purchases, prepayments }: PurchaseDocument): number {
  if (!prepayments) return numberOf(header.orientMoney);
  return prepayments.reduce((sum, { companyOrientPayment }) => {
    if (!companyOrientPayment) return sum;
    const { id, type, remainMoney } = companyOrientPayment;
    const { amount } = sumLines(
      purchases.filter(({ orientId }) => orientId === id),
      stockAmount,
    );
    return sum + (type === 1 ? Math.min(numberOf(remainMoney), amount) : amount);
  }, 0);
}

/** For who sees no prices: he counts goods, and the money of the document stays as it was stored. */
export function quantityTotals(before: PurchaseDocument): PurchaseDocument {
  const document = withOwnTies(before);
  const { purchases, returns, gifts, header } = document;
  const saleNumber = sumLines(purchases, stockAmount).quantity;
  const returnNumber = sumLines(returns, stockAmount).quantity;
  const giftNumber = sumLines(gifts, stockAmount).quantity;
  const totalNumber = saleNumber + returnNumber + giftNumber;
  const sums = rounded({ saleNumber, returnNumber, giftNumber, totalNumber }, 6);
  return { ...document, header: { ...header, ...sums } };
}

/**
 * A stored document keeps what it was stored with until a line or its supplier changes: what it has drawn from a
 * prepayment is not among what is left there any more.
 */
export function purchaseTotals(before: PurchaseDocument): PurchaseDocument {
  const document = quantityTotals(before);
  const saleAmount = sumLines(document.purchases, stockAmount).amount;
  const returnAmount = sumLines(document.returns, stockAmount).amount;
  const counted = {
    saleAmount,
    returnAmount,
    totalAmount: saleAmount - returnAmount,
    orientMoney: prepaidOf(document),
  };
  const sums = rounded(counted, 6);
  const { totalAmount = sums.totalAmount, orientMoney } = document.stored?.header ?? {};
  const kept = isUntouched(document) ? { totalAmount, orientMoney } : {};
  // Cash on a document that is paid first would count without being shown; only what was booked is.
  const cash = isPrepaid(document.header) && !isBooked(document) ? hideCash(document) : {};
  return { ...document, ...cash, header: { ...document.header, ...sums, ...kept } };
}

/** The document with another settlement, and unless it is paid first with the cash that it held before it was. */
export function settledBy(document: PurchaseDocument, settlement: number | undefined): PurchaseDocument {
  const header = { ...document.header, settlement };
  return { ...document, ...(isPrepaid(header) ? {} : showCash(document)), header };
}
