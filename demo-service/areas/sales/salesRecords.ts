import {
  deleteDocument,
  linesOf,
  listDocuments,
  printedHeader,
  searchDocuments,
  showDocument,
  total,
} from '../../books';
import { handlers, named, reply } from '../../handlers';

export const salesRecordHandlers = handlers({
  '/business/sale/list': (asked, { company }) => listDocuments(company, 'salesOrder', asked),
  '/business/sale/list/sum': (asked, { company }) => {
    const orders = searchDocuments(company, 'salesOrder', asked);
    return reply({ totalNumber: total(orders, 'totalNumber'), totalAmount: total(orders, 'totalAmount') });
  },
  '/common/company/worker/data/auth/list': ({ keyword }, { company }) =>
    reply(named(company.workers, keyword)),
  '/business/sale/del': ({ businessId }, { company }) => deleteDocument(company, 'salesOrder', businessId),
  '/app/sale/print': ({ id }, { company }) =>
    showDocument(company, 'salesOrder', id, (order) => ({
      ...printedHeader(company, order),
      itemVoList: linesOf(company, order, 'sale'),
    })),
});
