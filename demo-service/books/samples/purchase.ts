import { amountOf, daysAgo, keeper, ofSupplier, sampleLine } from './parts';
import type { SampleDocuments } from './types';

/** Twelve orders, one of every supplier; half of them have come, and from every third something went back. */
export const samplePurchases: SampleDocuments = (company, enter) => {
  for (const { id, settlement } of company.suppliers) {
    const own = company.goods
      .map((goods, index) => ({ goods, index }))
      .filter(({ goods }) => goods.supplierId === id);
    const lines = own
      .slice(0, 3)
      .map(({ index }, step) => sampleLine(company, index, 24 * (step + 1), 'purchase'));
    const header = { ...ofSupplier(company, id), ...keeper, warehouseId: 1, settlement };
    const created = { createdTime: daysAgo(36 - id * 3, id), totalAmount: amountOf(lines) };
    const { inboundId } = enter('purchaseOrder', { ...header, ...created, status: 3 }, lines);
    if (id <= 6) enter('purchaseReceipt', { id: Number(inboundId), status: 4 });
    const [line] = lines;
    if (!line || id % 3) continue;
    const back = { ...line, number: 2, basicNumber: 2, numberStr: `2${line.unit}` };
    const returned = { saleStyle: 2, reservedStr1: '临期退货', totalAmount: amountOf([back]) };
    const state = { createdTime: daysAgo(12 - id, id), status: id % 2 ? 4 : 3 };
    enter('purchaseReturn', { ...header, ...returned, ...state }, [back]);
  }
};
