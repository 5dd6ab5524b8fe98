import type { BodyOf } from '../../../src/core/api/contract';
import { findDocument, stockOf, sum } from '../../books';
import { day } from '../../clock';
import { type Context, handlers, pageOf, reply } from '../../handlers';
import { isChosen } from './lineReports';

/** The kinds of documents under their numbers here; 1, 2, 5 and 6 have a screen of their own. */
const kinds: Record<string, [type: number, name: string]> = {
  purchaseReceipt: [1, '采购入库'],
  purchaseReturn: [2, '采购退货'],
  salesOutbound: [5, '销售出库'],
  salesReturn: [6, '销售退货'],
  transfer: [7, '调拨'],
  outbound: [8, '其他出库'],
  inbound: [9, '其他入库'],
};

type Asked = Pick<
  BodyOf<'/data/io/inventory/history/list'>,
  'goodsIds' | 'warehouseId' | 'startDate' | 'endDate'
>;

function movesOf({ goodsIds, warehouseId, startDate, endDate }: Asked, { company }: Context) {
  return company.stockMovements
    .filter((move) => isChosen(goodsIds, move.goodsId) && move.warehouseId === Number(warehouseId))
    .flatMap((move) => {
      const document = findDocument(company, move.documentId);
      const made = document?.createdTime.slice(0, 10) ?? '';
      const asked = (!startDate || made >= String(startDate)) && (!endDate || made <= String(endDate));
      return document && asked ? [{ move, document }] : [];
    })
    .sort((a, b) => b.document.createdTime.localeCompare(a.document.createdTime));
}

export const stockHistoryHandlers = handlers({
  '/data/io/inventory/history/list': (asked, context) =>
    pageOf(movesOf(asked, context), { ...asked, pageSize: Number(asked.pageSize) }, ({ move, document }) => {
      const goods = context.company.goods.find(({ id }) => id === move.goodsId);
      const [type, typeName] = kinds[document.kind] ?? [0, ''];
      return {
        goodsName: goods?.name,
        brandName: goods?.brandName,
        type,
        typeName,
        barcode: goods?.barcode,
        packNorms: goods?.packNorms,
        totalNumber: move.number,
        unit: goods?.unit,
        produceDate: move.produceDate,
        days: goods?.days,
        productionPlace: '河南',
        auditTime: document.auditTime,
        otherPartner: document.merchantName,
        workerName: document.companyWorker ?? document.createByName,
        businessCode: document.code,
        businessId: document.id,
      };
    }),
  '/data/io/inventory/history/list/sum': (asked, context) => {
    const moves = movesOf(asked, context);
    const since = movesOf({ ...asked, endDate: undefined }, context);
    const { company } = context;
    return reply(
      asked.goodsIds.map((wanted) => {
        const goodsId = Number(wanted);
        const numbers = moves.filter(({ move }) => move.goodsId === goodsId).map(({ move }) => move.number);
        const left = stockOf(company, new Set([goodsId])).filter(
          (row) => row.warehouseId === Number(asked.warehouseId),
        );
        return {
          goodsId,
          goodsName: company.goods.find(({ id }) => id === goodsId)?.name,
          createdTime: `${day(-60)} 09:00:00`,
          inNumber: sum(numbers.filter((number) => number > 0)),
          outNumber: sum(numbers.filter((number) => number < 0)),
          // What was there before the first day: the client adds what moved until the last one.
          sumFinalNum: sum([
            ...left.map(({ baseNumber }) => baseNumber),
            ...since.filter(({ move }) => move.goodsId === goodsId).map(({ move }) => -move.number),
          ]),
        };
      }),
    );
  },
});
