import { numberOf } from '../../src/core/numbers';
import {
  deleteDocument,
  headerOf,
  linesOf,
  listDocuments,
  searchDocuments,
  showDocument,
  sum,
  total,
} from '../books';
import { handlers, matches, reply } from '../handlers';

const settled = ['fullCutAmount', 'orientMoney', 'subCost', 'fund', 'fees'];

export const salesRecordHandlers = handlers({
  '/business/sale/list': (asked, { company }) => listDocuments(company, 'salesOrder', asked),
  '/business/sale/list/sum': (asked, { company }) => {
    const orders = searchDocuments(company, 'salesOrder', asked);
    return reply({ totalNumber: total(orders, 'totalNumber'), totalAmount: total(orders, 'totalAmount') });
  },
  '/common/company/worker/data/auth/list': ({ keyword }, { company }) =>
    reply(company.workers.filter(({ name, pinyin, pyjc }) => matches(keyword, name, pinyin, pyjc))),
  '/business/sale/del': ({ businessId }, { company }) => deleteDocument(company, 'salesOrder', businessId),
  '/app/sale/print': ({ id }, { company }) =>
    showDocument(company, 'salesOrder', id, (order) => {
      const names = new Map(company.cashAccounts.map((account) => [account.id, account.accountName]));
      return {
        ...headerOf(order),
        companyId: company.company[0]?.id,
        companyName: company.company[0]?.name,
        companyPhone: company.company[0]?.phone,
        businessAccountList: (order.businessAccountList ?? []).map((row) => ({
          ...row,
          accountName: names.get(row.accountId ?? 0),
        })),
        totalDues: sum([order.totalAmount, ...settled.map((field) => -numberOf(order[field] as number))]),
        totalPaid: numberOf(order.paidMoney),
        itemVoList: linesOf(company, order, 'sale'),
      };
    }),
});
