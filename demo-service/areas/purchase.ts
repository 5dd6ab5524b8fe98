import { listDocuments, storeDocument } from '../books';
import { handlers } from '../handlers';

export const purchaseHandlers = handlers({
  '/purchase/return/goods/list': (asked, { company }) => listDocuments(company, 'purchaseReturn', asked),
  '/purchase/return/goods/save': ({ businessItemList, ...header }, entering) =>
    storeDocument(entering, 'purchaseReturn', header, businessItemList),
  '/app/purchase/save': ({ itemVoList, ...header }, entering) =>
    storeDocument(entering, 'purchaseOrder', header, itemVoList),
});
