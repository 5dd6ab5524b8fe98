import { listDocuments } from '../books';
import { handlers } from '../handlers';

export const purchaseHandlers = handlers({
  '/purchase/return/goods/list': (asked, { company }) => listDocuments(company, 'purchaseReturn', asked),
});
