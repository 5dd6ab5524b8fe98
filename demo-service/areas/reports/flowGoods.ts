import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { type BookDocument, owedOf, searchDocuments, sum } from '../../books';
import { day } from '../../clock';
import { type Context, handlers, matches, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';
import { costsOf, isChosen, moneyOf } from './lineReports';

type Row = RowOf<ReplyOf<'/data/io/flow/goods/detail'>> & { workerId: number; customerId: number };
type Asked = BodyOf<'/data/io/flow/goods/worker'>;

/** Every fifth goods shares its profit with the salesman. */
export const proportionOf = (goodsId: number) =>
  goodsId % 5 === 1 ? [30, 20, 12.5][goodsId % 3] : undefined;

/** Every delivered line of these goods. A document that was paid in part counts in part. */
function salesOf(company: Company, asked: Pick<Asked, 'startDate' | 'endDate' | 'departIds'>): Row[] {
  const { startDate, endDate, departIds } = asked;
  const documents = searchDocuments(company, 'salesOutbound', { startDate, endDate, departIds, status: 4 });
  const cost = costsOf(company);
  const paid = (document: BookDocument) =>
    1 - owedOf(company, document.id) / (Number(document.totalAmount) || 1);
  return documents.flatMap((document) =>
    document.lines.flatMap((line) => {
      const proportion = proportionOf(line.goodsId);
      if (proportion === undefined) return [];
      const saleAmount = cents(moneyOf(line));
      const settleAmount = cents(saleAmount * paid(document));
      const profit = Math.max(0, saleAmount - Number(line.basicNumber) * cost(line.goodsId));
      return {
        workerId: Number(document.companyWorkerId),
        customerId: Number(document.merchantId),
        goodsName: line.goodsName,
        merchantName: document.merchantName,
        businessCode: document.code,
        createdTime: document.createdTime,
        saleAmount,
        settleAmount,
        financialTime: settleAmount ? document.auditTime : undefined,
        proportion,
        takesAmount: cents((profit * paid(document) * proportion) / 100),
      };
    }),
  );
}

const sums = (sales: readonly Row[]) => ({
  saleAmount: sum(sales.map(({ saleAmount }) => saleAmount)),
  settleAmount: sum(sales.map(({ settleAmount }) => settleAmount)),
  takesAmount: sum(sales.map(({ takesAmount }) => takesAmount)),
});

function stats(by: 'worker' | 'customer', asked: Asked, { company }: Context) {
  const sales = salesOf(company, asked).filter(
    ({ workerId, customerId }) =>
      isChosen(asked.workerIdList, workerId) && isChosen(asked.customerIdList, customerId),
  );
  const groups = new Map<string, Row[]>();
  for (const sale of sales) {
    const key = by === 'worker' ? `${sale.workerId}` : `${sale.workerId}-${sale.customerId}`;
    groups.set(key, [...(groups.get(key) ?? []), sale]);
  }
  const rows = [...groups.values()].map((own) => {
    const [{ workerId, customerId, merchantName }] = own as [Row];
    return {
      workerId,
      workerName: company.workers.find(({ id }) => id === workerId)?.name,
      ...(by === 'customer' && { customerId, customerName: merchantName }),
      ...sums(own),
    };
  });
  const all = sums(sales);
  return reply({
    pageInfo: page(rows, asked).item,
    sumSaleAmount: all.saleAmount,
    sumSettleAmount: all.settleAmount,
    sumTakesAmount: all.takesAmount,
    recountDates: [day(-1), day(0)],
  });
}

export const flowGoodsHandlers = handlers({
  '/flow/goods/list': ({ condition, ...paging }, { company }) => {
    const found = company.goods.filter(
      ({ id, name, brandName }) => proportionOf(id) !== undefined && matches(condition, name, brandName),
    );
    const costOf = costsOf(company);
    const { item } = page(found, paging);
    const list = (item?.list ?? []).map((goods) => ({
      id: goods.id,
      goodsName: goods.name,
      barcode: goods.barcode,
      brandName: goods.brandName,
      packNorms: goods.packNorms,
      unit: goods.unit,
      arrivePrice: costOf(goods.id),
      items: [{ id: goods.id, proportion: proportionOf(goods.id) }],
    }));
    return reply({ list, total: found.length });
  },
  '/flow/goods/get/rule': () => reply({ overdueDays: 45 }),
  '/data/io/flow/goods/worker': (asked, context) => stats('worker', asked, context),
  '/data/io/flow/goods/customer': (asked, context) => stats('customer', asked, context),
  '/data/io/flow/goods/detail': ({ workerId, customerId, ...asked }, { company }) =>
    page(
      salesOf(company, asked).filter(
        (sale) => sale.workerId === workerId && (!customerId || sale.customerId === customerId),
      ),
      asked,
    ),
});
