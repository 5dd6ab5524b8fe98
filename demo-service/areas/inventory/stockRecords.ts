import { deleteDocument, headerOf, linesOf, listDocuments, showDocument } from '../../books';
import { handlers } from '../../handlers';
import type { Company } from '../../installation';

/** Whatever takes goods out of a warehouse. */
const outbound = ['outbound', 'salesOutbound', 'purchaseReturn'] as const;

const shown = (company: Company, kind: 'inbound' | 'outbound' | 'transfer', id: number) =>
  showDocument(company, kind, id, (document) => ({
    ...headerOf(document),
    // Beside the goods of a transfer stands the stock of the warehouse that they leave.
    items: linesOf(
      company,
      { ...document, warehouseId: Number(document.warehouseId1 ?? document.warehouseId) },
      'stock',
    ),
  }));

export const stockRecordHandlers = handlers({
  '/inventory/outbound/list': ({ outboundType, ...asked }, { company }) =>
    listDocuments(company, outbound, { ...asked, subType: outboundType }),
  '/inventory/outbound/detail': ({ id }, { company }) => shown(company, 'outbound', id),
  '/inventory/outbound/del': ({ id }, { company }) => deleteDocument(company, outbound, id),
  '/inventory/allocate/order/list': (asked, { company }) => listDocuments(company, 'transfer', asked),
  '/inventory/allocate/order/detail': ({ id }, { company }) => shown(company, 'transfer', id),
  '/inventory/allocate/order/del': ({ id }, { company }) => deleteDocument(company, 'transfer', id),
  '/inventory/inbound/detail': ({ id }, { company }) => shown(company, 'inbound', id),
});
