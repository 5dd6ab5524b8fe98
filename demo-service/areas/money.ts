import { listDocuments } from '../books';
import { handlers } from '../handlers';

export const moneyHandlers = handlers({
  '/payment/list': ({ type, ...asked }, { company }) =>
    listDocuments(company, type === 1 ? 'payment' : 'receipt', asked),
});
