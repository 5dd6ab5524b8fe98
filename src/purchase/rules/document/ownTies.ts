import type { StockLine } from '@/documents/rules';
import type { PurchaseDocument } from './purchaseDocument';

type Tie = NonNullable<StockLine['otherTie']>;

/** The line, naming its prepayment only if that `isOwn`. One to another supplier waits on the line, with his `supplierId`. */
export function withOwnTie(line: StockLine, isOwn: (tie: Tie) => boolean, supplierId?: number): StockLine {
  const { orientId, orientType, otherTie, ...goods } = line;
  const tie = otherTie ?? { orientId, orientType, supplierId };
  const own = isOwn(tie);
  // Cards of lines that stay the same objects are not drawn anew.
  if (!tie.orientId || (own ? !otherTie : !orientId)) return line;
  return own ? { ...goods, orientId: tie.orientId, orientType: tie.orientType } : { ...goods, otherTie: tie };
}

/**
 * Bought goods and gifts name a prepayment only if it is their supplier's: his own list names it, or the document was stored
 * with it. They may be picked before him, or while another one is chosen.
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
  const tied = (line: StockLine) => withOwnTie(line, ({ orientId }) => own.has(orientId));
  return { ...document, purchases: purchases.map(tied), gifts: gifts.map(tied) };
}
