import type { CustomerAccount } from '../../src/documents/rules';
import { handlers, matches, page, refuse, reply } from '../handlers';
import type { Company } from '../installation';
import { day } from '../sample/random';
import { lineOf } from './goodsLists';
import { type OrderLine, orderCode, ordersOf } from './salesOrders';

/** Orders on their way hold the fund and fees that they use. */
function held(company: Company, customerId: number, balance: 'fund' | 'fees'): number {
  return ordersOf(company)
    .filter(({ merchantId, status, financialStatus }) => {
      return merchantId === customerId && status > 1 && financialStatus <= 1;
    })
    .reduce((sum, order) => sum + Number(order[balance] ?? 0), 0);
}

function accountOf(company: Company, customerId: number): CustomerAccount | null {
  const account = company.customerAccounts.find((row) => row.customerId === customerId);
  if (!account) return null;
  return {
    money: account.money - account.debt,
    leftMoney: account.money - held(company, customerId, 'fund'),
    leftCost: account.cost - held(company, customerId, 'fees'),
    orderCostRadio: account.costRatio,
  };
}

const salesman = ({ workers }: Company, workerId: number | null) =>
  workers.find(({ id }) => id === workerId)?.name;

/** A stored line with what the client needs to change it: units, stock and the switches of its goods. */
export function lineToChange(company: Company, line: OrderLine, warehouse: number) {
  const goods = company.goods.find(({ id }) => id === line.goodsId);
  return { ...(goods && lineOf(company, goods, 'sale', warehouse)), ...line };
}

export const salesHandlers = handlers({
  '/customer/name/list': ({ keyword }, { company }) =>
    reply(company.customers.filter(({ name, pinyin, pyjc }) => matches(keyword, name, pinyin, pyjc))),
  '/customer/detail': ({ customerId }, { company }) => {
    const customer = company.customers.find(({ id }) => id === customerId);
    return customer ? reply(customer) : refuse('客户不存在');
  },
  '/common/customer/get/one': ({ id }, { company }) => {
    const customer = company.customers.find((row) => row.id === id);
    if (!customer) return refuse('客户不存在');
    const worker = company.workers.find((row) => row.id === customer.workerId)?.name;
    return reply({ customer: { ...customer, worker }, customerAccount: accountOf(company, id) });
  },
  '/common/warehouse/list': (_, { company }) => reply(company.warehouses),
  '/common/company/worker/list/by/jobtitle/type': (_, { company }) => reply(company.workers),
  '/company/cash/account/list': ({ condition, ...paging }, { company }) =>
    page(
      company.cashAccounts.filter(({ accountName }) => matches(condition, accountName)),
      paging,
    ),
  '/business/sale/customer/info': ({ goodsIdList }, { company }) =>
    reply(
      company.goods
        .filter(({ id }) => goodsIdList.includes(id))
        .map((goods) => ({ goodsId: goods.id, gus: [...(lineOf(company, goods, 'sale').gus ?? [])] })),
    ),
  '/app/sale/save': ({ itemVoList, ...order }, { company, user }) => {
    const orders = ordersOf(company);
    const id = Math.max(0, ...orders.map((one) => one.id)) + 1;
    orders.push({
      ...order,
      companyWorker: salesman(company, order.companyWorkerId),
      id,
      code: orderCode(id, day(0)),
      financialStatus: 1,
      createByName: user.realname,
      createdTime: `${day(0)} ${new Date().toTimeString().slice(0, 8)}`,
      lines: itemVoList as OrderLine[],
    });
    return reply(null);
  },
  '/business/sale/detail': ({ businessId }, { company }) => {
    const order = ordersOf(company).find(({ id }) => id === businessId);
    if (!order) return refuse('单据不存在或已删除');
    const { lines, ...header } = order;
    return reply({
      ...header,
      merchantName: String(order.merchantName),
      saleBusinessItemVoList: lines.map((line) => lineToChange(company, line, Number(order.warehouseId))),
    });
  },
  '/business/sale/save': ({ saleBusinessItemVoList, ...changes }, { company }) => {
    const order = ordersOf(company).find(({ id }) => id === changes.id);
    if (!order) return refuse('单据不存在或已删除');
    const lines = saleBusinessItemVoList as OrderLine[];
    Object.assign(order, changes, { lines, companyWorker: salesman(company, changes.companyWorkerId) });
    return reply(null);
  },
});
