import { numberOf } from '@/core/numbers';
import {
  hideCash,
  isBooked,
  rounded,
  settlementMode,
  showCash,
  stockAmount,
  sumLines,
} from '@/documents/rules';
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

/**
 * A stored document keeps what it was stored with until a line or its supplier changes: what it has drawn from a
 * prepayment is not among what is left there any more.
 */
export function purchaseTotals(document: PurchaseDocument): PurchaseDocument {
  const bought = sumLines(document.purchases, stockAmount);
  const returned = sumLines(document.returns, stockAmount);
  const given = sumLines(document.gifts, stockAmount);
  const counted = {
    saleNumber: bought.quantity,
    saleAmount: bought.amount,
    returnNumber: returned.quantity,
    returnAmount: returned.amount,
    giftNumber: given.quantity,
    totalNumber: bought.quantity + returned.quantity + given.quantity,
    totalAmount: bought.amount - returned.amount,
    orientMoney: prepaidOf(document),
  };
  const sums = rounded(counted, 6);
  const { totalAmount = sums.totalAmount, orientMoney } = document.stored?.header ?? {};
  const kept = isUntouched(document) ? { totalAmount, orientMoney } : {};
  return { ...document, header: { ...document.header, ...sums, ...kept } };
}

export function settledBy(document: PurchaseDocument, settlement: number | undefined): PurchaseDocument {
  const prepaid = settlement === settlementMode.prepaid;
  if (prepaid && isBooked(document)) return { ...document, header: { ...document.header, settlement } };
  const cash = prepaid ? hideCash(document) : showCash(document);
  return { ...document, ...cash, header: { ...document.header, settlement } };
}
