import { deleteDocument, listDocuments, storeDocument } from '../books';
import { handlers, reply } from '../handlers';

/** Whatever brings goods into a warehouse. */
const inbound = ['inbound', 'purchaseReceipt', 'salesReturn'] as const;

export const inventoryHandlers = handlers({
  '/common/warehouse/access/list': (_, { company }) => reply(company.warehouses),
  '/inventory/allocate/order/by/goods/save': ({ items, ...transfer }, entering) =>
    storeDocument(entering, 'transfer', { ...transfer, status: 3 }, items),
  '/inventory/allocate/order/approve': ({ items, ...transfer }, entering) =>
    storeDocument(entering, 'transfer', { ...transfer, status: 4 }, items),
  '/inventory/inbound/list': (asked, { company }) => listDocuments(company, inbound, asked),
  '/inventory/inbound/del': ({ id }, { company }) => deleteDocument(company, inbound, id),
});
