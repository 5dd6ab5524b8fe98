import { numberOf, toFixed } from '../../../src/core/numbers';
import { deleteDocument, linesOf, listDocuments, printedHeader, showDocument } from '../../books';
import { handlers } from '../../handlers';

const dateParts = (date: string | null | undefined) => (date ? date.split('-').map(Number) : undefined);

export const purchaseRecordHandlers = handlers({
  '/purchase/list': (asked, { company }) => listDocuments(company, 'purchaseOrder', asked),
  '/app/purchase/print': ({ id }, { company }) =>
    showDocument(company, 'purchaseOrder', id, (order) => ({
      ...printedHeader(company, order),
      itemVoList: linesOf(company, order, 'purchase').map((line) => ({
        ...line,
        produceDate: dateParts(line.produceDate),
      })),
    })),
  '/purchase/del': ([id], { company }) => deleteDocument(company, 'purchaseOrder', id),
  '/inventory/inbound/purchase/list': (asked, { company }) =>
    listDocuments(company, 'purchaseReceipt', asked),
  '/inventory/inbound/purchase/detail': ({ id }, { company }) =>
    showDocument(company, 'purchaseReceipt', id, (receipt) => {
      const { businessAccountList: businessAccounts, ...header } = printedHeader(company, receipt);
      const items = linesOf(company, receipt, 'purchase').map((line) => ({
        ...line,
        // The ticket of the warehouse reads under this name what a line comes to.
        orientMoney: toFixed(numberOf(line.price) * numberOf(line.basicNumber)),
      }));
      return { ...header, businessAccounts, items };
    }),
  '/inventory/inbound/purchase/del': ({ id }, { company }) => deleteDocument(company, 'purchaseReceipt', id),
  '/purchase/return/goods/list': (asked, { company }) => listDocuments(company, 'purchaseReturn', asked),
  '/purchase/return/goods/detail': (id, { company }) =>
    showDocument(company, 'purchaseReturn', id, (returned) => ({
      ...printedHeader(company, returned),
      businessItemList: linesOf(company, returned, 'purchase'),
    })),
  '/purchase/return/goods/del': ([id], { company }) => deleteDocument(company, 'purchaseReturn', id),
});
