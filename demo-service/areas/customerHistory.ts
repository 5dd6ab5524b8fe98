import { handlers, matches, page, refuse, removeRow, reply } from '../handlers';
import type { Company } from '../installation';
import { lineToChange } from './sales';
import { type OrderLine, ordersOf, type SalesOrder } from './salesOrders';

const onlyLatest = 20;

/** Every fifth audited order came back in part. */
function returnsOf(company: Company): SalesOrder[] {
  return company.table('salesReturns', () =>
    ordersOf(company)
      .filter(({ id, status }) => status === 4 && id % 5 === 1)
      .map((order) => {
        const lines: OrderLine[] = order.lines
          .slice(0, 1)
          .map((line) => ({ ...line, number: 1, basicNumber: 1, numberStr: `1${line.basicUnit}` }));
        return {
          ...order,
          code: order.code.replace('XS', 'XSTH'),
          status: order.id % 2 ? 4 : 3,
          saleStyle: 1,
          reservedStr1: '正常退货',
          totalNumber: 1,
          totalAmount: Number(lines[0]?.reservedNumber5 ?? 0),
          lines,
        };
      }),
  );
}

const newestFirst = (a: { createdTime: string }, b: { createdTime: string }) =>
  b.createdTime.localeCompare(a.createdTime);

export const customerHistoryHandlers = handlers({
  '/visiting/history/business': ({ customerId, criteria, ...paging }, { company }) => {
    const kinds = [
      { type: 3, documents: ordersOf(company) },
      { type: 4, documents: returnsOf(company) },
    ];
    const found = kinds
      .flatMap(({ type, documents }) =>
        documents
          .filter(
            ({ merchantId, code, companyWorker }) =>
              merchantId === customerId && matches(criteria, code, String(companyWorker)),
          )
          .map(({ lines: _lines, ...document }) => ({ ...document, type })),
      )
      .sort(newestFirst);
    return page(criteria ? found : found.slice(0, onlyLatest), paging);
  },
  '/data/io/sale/item/history': ({ customerIds, goodsIds, ...paging }, { company }) => {
    const kinds = [
      { type: 1, documents: ordersOf(company).filter(({ status }) => status === 4) },
      { type: 3, documents: returnsOf(company) },
    ];
    const found = kinds.flatMap(({ type, documents }) =>
      documents
        .filter(({ merchantId }) => customerIds.includes(merchantId))
        .flatMap(({ id, code, createdTime, lines }) =>
          lines
            .filter(({ goodsId }) => goodsIds.includes(goodsId))
            .map(({ goodsName, barcode, number, reservedNumber5, basicUnit, produceDate }) => ({
              type,
              goodsName,
              barcode,
              totalNumber: number,
              price: reservedNumber5,
              unit: basicUnit,
              produceDate,
              businessId: type === 1 ? 500 + id : id,
              businessCode: type === 1 ? code.replace('XS', 'XSCK') : code,
              createdTime,
            })),
        ),
    );
    return page(found.sort(newestFirst), paging);
  },
  '/business/sale/back/detail': ({ businessId }, { company }) => {
    const document = returnsOf(company).find(({ id }) => id === businessId);
    if (!document) return refuse('单据不存在或已删除');
    const { lines, ...header } = document;
    return reply({
      ...header,
      saleBusinessItemVoList: lines.map((line) => lineToChange(company, line, Number(document.warehouseId))),
    });
  },
  '/business/sale/back/del': ({ businessId }, { company }) =>
    removeRow(returnsOf(company), businessId) ? reply(null) : refuse('单据不存在或已删除'),
});
