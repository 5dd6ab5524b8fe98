import { boughtBottles, plainCompany } from '@/documents/testing';
import { emptyPurchase, type PurchaseDocument } from './purchaseDocument';
import { purchaseTotals } from './purchaseTotals';

export const lookups = {
  workers: [{ id: 3, name: '陈立国' }],
  warehouses: [{ id: 1, name: '主仓库' }],
  cashAccounts: [{ id: 7, shortName: '现金', accountName: '现金账户' }],
};

/** Keeps production dates and batches. */
export const company = { ...plainCompany, productionTime: true, batchEnable: true };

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
