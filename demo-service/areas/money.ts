import {
  headerOf,
  listDocuments,
  owedOf,
  pageOfDocuments,
  searchDocuments,
  settledOn,
  storeDocument,
} from '../books';
import { handlers } from '../handlers';

const sales = ['salesOutbound', 'salesReturn', 'salesAdjustment', 'salesStatement'] as const;

export const moneyHandlers = handlers({
  '/payment/list': ({ type, ...asked }, { company }) =>
    listDocuments(company, type === 1 ? 'payment' : 'receipt', asked),
  '/payment/business/receipt/list': ({ type: _, ...asked }, { company }) => {
    const open = searchDocuments(company, sales, asked).filter(({ id }) => owedOf(company, id) !== 0);
    return pageOfDocuments(open, asked, (document) => ({
      ...headerOf(document),
      ...settledOn(company, document),
    }));
  },
  '/payment/save': (receipt, entering) => storeDocument(entering, 'receipt', receipt),
});
