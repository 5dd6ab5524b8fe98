import type { NumberLike } from '../../../src/core/numbers';
import {
  deleteDocument,
  type Entering,
  type KindName,
  linesOf,
  listDocuments,
  pageOfDocuments,
  searchDocuments,
  showDocument,
  storeDocument,
  sum,
} from '../../books';
import { handlers, reply } from '../../handlers';

/** Whatever brings goods into a warehouse. */
const inbound = ['inbound', 'purchaseReceipt', 'salesReturn'] as const;

interface Sent {
  items: readonly { basicNumber: NumberLike; price: NumberLike }[];
}

/** The service sets the state, whichever way a document is saved, and works out what its goods are worth. */
function store(entering: Entering, kind: KindName, { items, ...header }: Sent, status: 3 | 4) {
  const totalAmount = sum(items.map(({ basicNumber, price }) => Number(basicNumber) * Number(price)));
  return storeDocument(entering, kind, { ...header, totalAmount, status }, { lines: items });
}

export const inventoryHandlers = handlers({
  '/common/warehouse/access/list': (_, { company }) => reply(company.warehouses),
  '/common/inventory/info/exPerson/list': (_, { company }) => reply(company.workers),
  '/inventory/allocate/order/by/goods/save': (sent, entering) => store(entering, 'transfer', sent, 3),
  '/inventory/allocate/order/approve': (sent, entering) => store(entering, 'transfer', sent, 4),
  '/inventory/allocate/order/sale/list': (asked, { company }) =>
    pageOfDocuments(searchDocuments(company, 'salesOutbound', asked), { pageSize: 100 }),
  '/inventory/allocate/order/sale/goods/list': ({ businessIds: [id] }, { company }) =>
    showDocument(company, 'salesOutbound', id, (document) =>
      // Goods that only change their warehouse are worth what they cost, not what they were sold for.
      linesOf(company, document, 'stock').map((line) => ({ ...line, price: line.arrivePrice })),
    ),
  '/inventory/outbound/save': (sent, entering) => store(entering, 'outbound', sent, 3),
  '/inventory/outbound/approve': (sent, entering) => store(entering, 'outbound', sent, 4),
  '/inventory/inbound/save': (sent, entering) => store(entering, 'inbound', sent, 3),
  '/inventory/inbound/approve': (sent, entering) => store(entering, 'inbound', sent, 4),
  '/inventory/inbound/list': (asked, { company }) => listDocuments(company, inbound, asked),
  '/inventory/inbound/del': ({ id }, { company }) => deleteDocument(company, inbound, id),
});
