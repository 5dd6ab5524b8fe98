import type { StockLine } from '@/documents/rules';
import type { OrientedPayment, PurchaseDocument } from './purchaseDocument';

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
  const former = document.header.merchantId;
  const line = tied(former ?? 0, id);
  const stored = document.stored?.header;
  const { orientMoney, fund, fees } =
    stored?.merchantId === id ? stored : { orientMoney: 0, fund: 0, fees: 0 };
  const money = seesMoney ? { orientMoney } : { orientMoney, fund, fees };
  return {
    ...document,
    header: { ...header, ...money, settledByHand: false },
    purchases: document.purchases.map(line),
    // Nobody is asked what returns were paid from: those that came before their supplier keep what they name.
    returns: former ? document.returns.map(line) : document.returns,
    gifts: document.gifts.map(line),
    account: undefined,
    prepayments: undefined,
    refused: undefined,
  };
}

/** The supplier's own list tells what draws on it, also of goods that were picked before he was chosen. */
export function withPrepayments(
  document: PurchaseDocument,
  prepayments: OrientedPayment[] = [],
): PurchaseDocument {
  const ids = prepayments.map(({ companyOrientPayment }) => companyOrientPayment?.id);
  const line = (one: StockLine): StockLine => {
    const { formerTie, ...rest } = one;
    if (!formerTie || !ids.includes(Number(formerTie.orientId))) return one;
    return { ...rest, orientId: formerTie.orientId, orientType: formerTie.orientType };
  };
  const { purchases, returns, gifts } = document;
  return {
    ...document,
    prepayments,
    purchases: purchases.map(line),
    returns: returns.map(line),
    gifts: gifts.map(line),
  };
}
