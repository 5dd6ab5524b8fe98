import { balance, customerAccount, headerOf, linesOf, showDocument, storeDocument } from '../../books';
import { lineOf, tablesOf } from '../../books/goodsRows';
import { handlers, matches, named, page, refuse, reply } from '../../handlers';

export const salesHandlers = handlers({
  '/customer/name/list': ({ keyword }, { company }) => reply(named(company.customers, keyword)),
  '/common/customer/get/one': ({ id }, { company }) => {
    const customer = company.customers.find((row) => row.id === id);
    if (!customer) return refuse('客户不存在');
    const worker = company.workers.find((row) => row.id === customer.workerId)?.name;
    return reply({ customer: { ...customer, worker }, customerAccount: customerAccount(company, id) });
  },
  '/common/warehouse/list': (_, { company }) => reply(company.warehouses),
  '/common/company/worker/list/by/jobtitle/type': ({ keyword }, { company }) =>
    reply(named(company.workers, keyword)),
  '/company/cash/account/list': ({ condition, ...paging }, { company }) =>
    page(
      company.cashAccounts
        .filter(({ accountName }) => matches(condition, accountName))
        .map((account) => ({ ...account, money: balance(company, 'cash', account.id) })),
      paging,
    ),
  '/business/sale/customer/info': ({ customerId, goodsIdList }, { company }) => {
    const wanted = company.goods.filter(({ id }) => goodsIdList.includes(id));
    const tables = tablesOf(company, wanted, customerId);
    return reply(
      wanted.map((goods) => ({ goodsId: goods.id, gus: [...(lineOf(tables, goods, 'sale').gus ?? [])] })),
    );
  },
  '/app/sale/save': ({ itemVoList, ...order }, entering) =>
    storeDocument(entering, 'salesOrder', order, { lines: itemVoList }),
  '/business/sale/detail': ({ businessId }, { company }) =>
    showDocument(company, 'salesOrder', businessId, (order) => ({
      ...headerOf(order),
      merchantId: Number(order.merchantId),
      merchantName: String(order.merchantName),
      saleBusinessItemVoList: linesOf(company, order, 'sale'),
    })),
  '/business/sale/save': ({ saleBusinessItemVoList, ...order }, entering) =>
    storeDocument(entering, 'salesOrder', order, { lines: saleBusinessItemVoList }),
});
