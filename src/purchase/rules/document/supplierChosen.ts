import { withOwnTies } from './ownTies';
import type { PurchaseDocument } from './purchaseDocument';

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
  const stored = document.stored?.header;
  const { orientMoney, fund, fees } =
    stored?.merchantId === id ? stored : { orientMoney: 0, fund: 0, fees: 0 };
  const money = seesMoney ? { orientMoney } : { orientMoney, fund, fees };
  const next = {
    ...document,
    header: { ...header, ...money, settledByHand: false },
    account: undefined,
    prepayments: undefined,
    refused: undefined,
  };
  // Until his list comes, nothing is his that stood under another supplier.
  return document.header.merchantId ? withOwnTies(next, []) : next;
}
