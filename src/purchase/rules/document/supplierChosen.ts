import type { StockLine } from '@/documents/rules';
import { withOwnTie, withOwnTies } from './ownTies';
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
  const former = document.header.merchantId;
  const header = { ...document.header, merchantId: id, merchantName: name };
  if (id === former) return { ...document, header };
  const stored = document.stored?.header;
  const { orientMoney, fund, fees } =
    stored?.merchantId === id ? stored : { orientMoney: 0, fund: 0, fees: 0 };
  const money = seesMoney ? { orientMoney } : { orientMoney, fund, fees };
  // No list tells what returned goods were paid from: it counts with the supplier under whom they stood first.
  const returned = (line: StockLine) =>
    withOwnTie(line, ({ supplierId }) => !supplierId || supplierId === id, former);
  const next = {
    ...document,
    header: { ...header, ...money, settledByHand: false },
    returns: document.returns.map(returned),
    account: undefined,
    prepayments: undefined,
    refused: undefined,
  };
  // Until his list comes, nothing is his that stood under another supplier.
  return former ? withOwnTies(next, []) : next;
}
