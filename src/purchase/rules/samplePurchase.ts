import { boughtBottles } from '@/documents/testing';
import { emptyPurchase, type PurchaseDocument } from './purchaseDocument';
import { purchaseTotals } from './purchaseTotals';

/** A purchase that can be saved: 10 bottles at 10, paid on delivery, with its totals. */
export function samplePurchase(fields: Partial<PurchaseDocument> = {}): PurchaseDocument {
  const { header, ...rest } = fields;
  return purchaseTotals({
    ...emptyPurchase(),
    account: { leftMoney: 100, leftCost: 100 },
    prepayments: [],
    purchases: [boughtBottles(10, 10)],
    ...rest,
    header: { merchantId: 4, companyWorkerId: 3, warehouseId: 1, settlement: 2, ...header },
  });
}
