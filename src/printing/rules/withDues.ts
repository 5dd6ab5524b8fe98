import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { type DocumentAmounts, moneyFigures } from '@/documents/rules';

interface Paid {
  totalDues?: NumberLike;
  totalPaid?: NumberLike;
  paidMoney?: NumberLike;
  /** The payments of a purchase receipt, which has no sum of them. */
  businessAccounts?: readonly { money?: NumberLike }[] | null;
}

/** Tickets tell what is due and paid. Documents of this device, and those that move goods, keep no sums of it. */
export function withDues<Document extends DocumentAmounts & Paid>(document: Document) {
  const { totalDues, totalPaid, paidMoney, businessAccounts } = document;
  const payments = (businessAccounts ?? []).reduce((sum, { money }) => sum + numberOf(money), 0);
  return {
    ...document,
    totalDues: totalDues ?? toFixed(moneyFigures(document).orderDebt),
    totalPaid: totalPaid ?? toFixed(paidMoney ?? payments),
  };
}
