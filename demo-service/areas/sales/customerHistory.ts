import { documentsOf, headerOf } from '../../books';
import { handlers, matches, page } from '../../handlers';

const onlyLatest = 20;

const newestFirst = (a: { createdTime: string }, b: { createdTime: string }) =>
  b.createdTime.localeCompare(a.createdTime);

export const customerHistoryHandlers = handlers({
  '/visiting/history/business': ({ customerId, criteria, ...paging }, { company }) => {
    const found = documentsOf(company, 'salesOrder', 'salesReturn')
      .filter(
        ({ merchantId, code, companyWorker }) =>
          merchantId === customerId && matches(criteria, code, companyWorker),
      )
      .map((document) => ({ ...headerOf(document), type: document.kind === 'salesOrder' ? 3 : 4 }))
      .sort(newestFirst);
    return page(criteria ? found : found.slice(0, onlyLatest), paging);
  },
  '/data/io/sale/item/history': ({ customerIds, goodsIds, ...paging }, { company }) => {
    const found = documentsOf(company, 'salesOutbound', 'salesReturn')
      .filter(({ status, merchantId }) => status === 4 && customerIds.includes(Number(merchantId)))
      .flatMap(({ kind, id, code, createdTime, lines }) =>
        lines
          .filter(({ goodsId }) => goodsIds.includes(goodsId))
          .map(({ goodsName, barcode, number, reservedNumber5, basicUnit, produceDate }) => ({
            type: kind === 'salesOutbound' ? 1 : 3,
            goodsName,
            barcode,
            totalNumber: number,
            price: reservedNumber5,
            unit: basicUnit,
            produceDate,
            businessId: id,
            businessCode: code,
            createdTime,
          })),
      );
    return page(found.sort(newestFirst), paging);
  },
});
