import type { StockLine } from '@/documents/rules';
import type { PurchaseDocument } from './purchaseDocument';

/**
 * Bought goods and gifts name a prepayment only if it is their supplier's: his own list names it, or the document was stored
 * with it. They may be picked before him, or while another one is chosen: what is not his waits on the line for its supplier.
 */
export function withOwnTies(
  document: PurchaseDocument,
  prepayments = document.prepayments,
): PurchaseDocument {
  if (!prepayments) return document;
  const { header, purchases, gifts, stored } = document;
  const held = (stored?.header.merchantId === header.merchantId && stored?.lines) || [];
  const own = new Set<StockLine['orientId']>([
    ...prepayments.map(({ companyOrientPayment }) => companyOrientPayment?.id),
    ...held.map(({ orientId }) => orientId),
  ]);
  const tied = (line: StockLine): StockLine => {
    const { orientId, orientType, otherTie, ...goods } = line;
    const tie = otherTie ?? { orientId, orientType };
    const isOwn = own.has(tie.orientId);
    // Cards of lines that stay the same objects are not drawn anew.
    if (!tie.orientId || (isOwn ? !otherTie : !orientId)) return line;
    return isOwn ? { ...goods, ...tie } : { ...goods, otherTie: tie };
  };
  return { ...document, purchases: purchases.map(tied), gifts: gifts.map(tied) };
}
