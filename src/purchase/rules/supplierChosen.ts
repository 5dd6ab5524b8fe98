import type { PurchaseDocument } from '@/documents/rules';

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
    account: undefined,
    prepayments: undefined,
  };
}
