import type { StockLine } from '@/documents/rules';
import type { PurchaseDocument } from './purchaseDocument';

/** A line counts as drawn from a prepayment only while the supplier who got that is chosen. */
const tied =
  (from: number, to: number) =>
  ({ orientId, orientType, formerTie, ...line }: StockLine): StockLine => {
    const tie = orientId ? { supplierId: from, orientId, orientType } : formerTie;
    if (!tie) return line;
    return tie.supplierId === to
      ? { ...line, orientId: tie.orientId, orientType: tie.orientType }
      : { ...line, formerTie: tie };
  };

/**
 * The document for another supplier: what the last one held of ours must not pay him. Its lines stay, and so do fund and
 * fees where the user sees them.
 */
export function supplierChosen(
  document: PurchaseDocument,
  { id, name }: { id: number; name?: string },
  seesMoney = true,
): PurchaseDocument {
  const header = { ...document.header, merchantId: id, merchantName: name };
  if (id === document.header.merchantId) return { ...document, header };
  const line = tied(document.header.merchantId ?? 0, id);
  const stored = document.stored?.header;
  const { orientMoney, fund, fees } =
    stored?.merchantId === id ? stored : { orientMoney: 0, fund: 0, fees: 0 };
  const money = seesMoney ? { orientMoney } : { orientMoney, fund, fees };
  return {
    ...document,
    header: { ...header, ...money, settledByHand: false },
    purchases: document.purchases.map(line),
    returns: document.returns.map(line),
    gifts: document.gifts.map(line),
    account: undefined,
    prepayments: undefined,
    refused: undefined,
  };
}
