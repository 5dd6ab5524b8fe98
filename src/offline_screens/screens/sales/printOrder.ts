import { fromWireLine, type StoredSale } from '@/documents/rules';
import { withDues } from '../../rules/forTicket';
import { printStored } from '../lists/printStored';
import { loadOrder } from './storedOrder';

export const printOrder = (id: number): Promise<void> =>
  printStored(
    loadOrder(id),
    ({ printOfflineSaleOrder }) =>
      ({ saleBusinessItemVoList = [], ...order }: StoredSale) =>
        printOfflineSaleOrder(withDues({ ...order, itemVoList: saleBusinessItemVoList.map(fromWireLine) })),
  );
