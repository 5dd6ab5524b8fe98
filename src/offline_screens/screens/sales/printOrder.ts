import { fromWireLine, type StoredSale } from '@/documents/rules';
import { withDues } from '@/printing';
import { printStored } from '../lists/printStored';
import { loadSalesOrder } from '../loadOrder';

export const printOrder = (id: number): Promise<void> =>
  printStored(
    loadSalesOrder(id),
    ({ printOfflineSaleOrder }) =>
      ({ saleBusinessItemVoList = [], ...order }: StoredSale) =>
        printOfflineSaleOrder(withDues({ ...order, itemVoList: saleBusinessItemVoList.map(fromWireLine) })),
  );
