import type { BodyOf } from '../../src/core/api/contract';
import { handlers, matches, page, refuse, removeRow, reply } from '../handlers';
import type { Company } from '../installation';
import { lineToChange } from './sales';
import { ordersOf, type SalesOrder } from './salesOrders';

const dayOf = ({ createdTime }: SalesOrder) => createdTime.slice(0, 10);
const chosen = (ids: readonly unknown[] | undefined, id: unknown) =>
  !ids?.length || ids.map(Number).includes(Number(id));

/** The orders that a list asks for, the newest first. */
function found(company: Company, asked: BodyOf<'/business/sale/list'>): SalesOrder[] {
  const { criteria, status, workerIds, departIds, startDate, endDate } = asked;
  return ordersOf(company)
    .filter(
      (order) =>
        chosen(status, order.status) &&
        chosen(workerIds, order.companyWorkerId) &&
        chosen(departIds, order.departId) &&
        (!startDate || dayOf(order) >= startDate) &&
        (!endDate || dayOf(order) <= endDate) &&
        matches(
          criteria,
          order.code,
          String(order.merchantName),
          ...order.lines.flatMap(({ goodsName, barcode }) => [goodsName, barcode]),
        ),
    )
    .reverse();
}

const total = (orders: readonly SalesOrder[], field: 'totalNumber' | 'totalAmount') =>
  orders.reduce((sum, order) => sum + Number(order[field] ?? 0), 0);

const settled = ['fullCutAmount', 'orientMoney', 'subCost', 'fund', 'fees'] as const;

export const salesRecordHandlers = handlers({
  '/business/sale/list': (asked, { company }) => {
    const { code, item } = page(found(company, asked), asked);
    const list = (item?.list ?? []).map(({ lines: _lines, ...order }) => ({
      ...order,
      outboundId: order.status > 1 ? 500 + order.id : 0,
    }));
    return { code, item: { list, total: item?.total ?? 0 } };
  },
  '/business/sale/list/sum': (asked, { company }) => {
    const orders = found(company, asked);
    return reply({ totalNumber: total(orders, 'totalNumber'), totalAmount: total(orders, 'totalAmount') });
  },
  '/common/company/worker/data/auth/list': ({ keyword }, { company }) =>
    reply(company.workers.filter(({ name, pinyin, pyjc }) => matches(keyword, name, pinyin, pyjc))),
  '/business/sale/del': ({ businessId }, { company }) => {
    const booked = ordersOf(company).some(
      ({ id, financialStatus }) => id === businessId && financialStatus > 1,
    );
    if (booked) return refuse('单据已交账，不能删除');
    return removeRow(ordersOf(company), businessId) ? reply(null) : refuse('单据不存在或已删除');
  },
  '/app/sale/print': ({ id }, { company }) => {
    const order = ordersOf(company).find((one) => one.id === id);
    if (!order) return refuse('单据不存在或已删除');
    const { lines, ...header } = order;
    const names = new Map(company.cashAccounts.map((account) => [account.id, account.accountName]));
    const accounts = (header.businessAccountList ?? []) as { accountId?: number; money?: number }[];
    const off = settled.reduce((sum, field) => sum + Number(header[field] ?? 0), 0);
    return reply({
      ...header,
      companyId: company.company[0]?.id,
      companyName: company.company[0]?.name,
      companyPhone: company.company[0]?.phone,
      businessAccountList: accounts.map((row) => ({ ...row, accountName: names.get(row.accountId ?? 0) })),
      totalDues: Number(header.totalAmount) - off,
      totalPaid: Number(header.paidMoney ?? 0),
      ...(header.status === 4 && { auditor: '赵敏', auditTime: `${dayOf(order)} 18:05:00` }),
      itemVoList: lines.map((line) => lineToChange(company, line, Number(order.warehouseId))),
    });
  },
  '/print/business/count': () => reply(null),
});
