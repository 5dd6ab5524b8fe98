import type { PurchaseDocument, StockLine } from '@/documents/rules';

/** The same goods, no longer drawn from a prepayment. */
const untied = ({ orientId, orientType, ...line }: StockLine): StockLine => line;

/** The document for another supplier: what the last one held of ours must not pay him. Its lines stay. */
export function supplierChosen(
  document: PurchaseDocument,
  { id, name }: { id: number; name?: string },
): PurchaseDocument {
  const header = { ...document.header, merchantId: id, merchantName: name };
  if (id === document.header.merchantId) return { ...document, header };
  return {
    ...document,
    header: { ...header, orientMoney: 0 },
    purchases: document.purchases.map(untied),
    returns: document.returns.map(untied),
    gifts: document.gifts.map(untied),
    account: undefined,
    prepayments: undefined,
  };
}
