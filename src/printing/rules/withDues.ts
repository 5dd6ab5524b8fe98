import { toFixed } from '@/core/numbers';
import { type DocumentAmounts, moneyFigures } from '@/documents/rules';

/** Documents of this device keep no sums of what is due and paid, and their tickets tell both. */
export function withDues<Document extends DocumentAmounts & { paidMoney?: number | null }>(
  document: Document,
): Document & { totalDues: number; totalPaid: number } {
  const totalDues = toFixed(moneyFigures(document).orderDebt);
  return { ...document, totalDues, totalPaid: toFixed(document.paidMoney) };
}
