import type { BodyOf } from '../../../src/core/api/contract';
import { type BookDocument, searchDocuments, sum, total } from '../../books';
import { type Context, handlers, page, reply } from '../../handlers';
import { cents } from '../../sample/random';
import { isChosen } from './lineReports';

const oneDay = 24 * 3600_000;

const sums = (sales: readonly BookDocument[]) => {
  const saleMoney = sum([total(sales, 'totalAmount')]);
  return {
    orderTimes: sales.length,
    saleMoney,
    customerOnceSaleMoney: sales.length && cents(saleMoney / sales.length),
  };
};

const salesOf = (asked: BodyOf<'/data/io/customer/sale/order/list'>, { company }: Context) =>
  searchDocuments(company, 'salesOutbound', {
    ...asked,
    customerId: null,
    customerIds: asked.customerId,
    status: 4,
  }).filter(({ companyWorkerId }) => isChosen(asked.workerId, companyWorkerId ?? 0));

/** Days between the first and the last sale, shared among those after the first. */
function interval(sales: readonly BookDocument[]): number {
  const times = sales.map(({ createdTime }) => Date.parse(createdTime.slice(0, 10)));
  return sales.length > 1
    ? cents((Math.max(...times) - Math.min(...times)) / oneDay / (sales.length - 1))
    : 0;
}

export const billingHandlers = handlers({
  '/data/io/customer/sale/order/list': (asked, context) => {
    const byCustomer = new Map<number, BookDocument[]>();
    for (const sale of salesOf(asked, context)) {
      const id = Number(sale.merchantId);
      byCustomer.set(id, [...(byCustomer.get(id) ?? []), sale]);
    }
    const rows = [...byCustomer.values()].map((sales) => ({
      customerName: sales[0]?.merchantName,
      workerName: sales[0]?.companyWorker,
      intervalDays: interval(sales),
      ...sums(sales),
    }));
    return page(
      rows.sort((a, b) => b.saleMoney - a.saleMoney),
      asked,
    );
  },
  '/data/io/customer/sale/order/summarizing': (asked, context) => reply(sums(salesOf(asked, context))),
});
