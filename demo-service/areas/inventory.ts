import {
  deleteDocument,
  linesOf,
  listDocuments,
  pageOfDocuments,
  searchDocuments,
  showDocument,
  storeDocument,
} from '../books';
import { handlers, reply } from '../handlers';

/** Whatever brings goods into a warehouse. */
const inbound = ['inbound', 'purchaseReceipt', 'salesReturn'] as const;

/** The service sets the state, whichever way a document is saved. */
const waiting = { status: 3 };
const audited = { status: 4 };

export const inventoryHandlers = handlers({
  '/common/warehouse/access/list': (_, { company }) => reply(company.warehouses),
  '/common/inventory/info/exPerson/list': (_, { company }) => reply(company.workers),
  '/inventory/allocate/order/by/goods/save': ({ items, ...transfer }, entering) =>
    storeDocument(entering, 'transfer', { ...transfer, ...waiting }, items),
  '/inventory/allocate/order/approve': ({ items, ...transfer }, entering) =>
    storeDocument(entering, 'transfer', { ...transfer, ...audited }, items),
  '/inventory/allocate/order/sale/list': (asked, { company }) =>
    pageOfDocuments(searchDocuments(company, 'salesOutbound', asked), { pageSize: 100 }),
  '/inventory/allocate/order/sale/goods/list': ({ businessIds: [id] }, { company }) =>
    showDocument(company, 'salesOutbound', id, (document) => linesOf(company, document, 'stock')),
  '/inventory/outbound/save': ({ items, ...document }, entering) =>
    storeDocument(entering, 'outbound', { ...document, ...waiting }, items),
  '/inventory/outbound/approve': ({ items, ...document }, entering) =>
    storeDocument(entering, 'outbound', { ...document, ...audited }, items),
  '/inventory/inbound/save': ({ items, ...document }, entering) =>
    storeDocument(entering, 'inbound', { ...document, ...waiting }, items),
  '/inventory/inbound/approve': ({ items, ...document }, entering) =>
    storeDocument(entering, 'inbound', { ...document, ...audited }, items),
  '/inventory/inbound/list': (asked, { company }) => listDocuments(company, inbound, asked),
  '/inventory/inbound/del': ({ id }, { company }) => deleteDocument(company, inbound, id),
});
