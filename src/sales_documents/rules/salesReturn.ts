import { rounded, type SaleDocument, saleSums, withHeader } from '@/documents/rules';

/** Fund, fees and discount stay as they were typed. */
export function returnTotals(document: SaleDocument): SaleDocument {
  const { quantity, amount } = saleSums(document).sales;
  return withHeader(document, rounded({ totalNumber: quantity, totalAmount: amount }, 6));
}
