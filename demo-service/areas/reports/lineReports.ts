import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { type BookDocument, type KindName, searchDocuments, sum } from '../../books';
import { type Context, handlers, pageOf, reply } from '../../handlers';
import type { SampleCompany } from '../../sample';

type LineReportQuery = BodyOf<'/data/io/sale/outbound/list'>;
type LineReportRow = RowOf<ReplyOf<'/data/io/sale/outbound/list'>>;
type Line = BookDocument['lines'][number];

const purchasePrice = 3;

export const isChosen = (chosen: readonly unknown[] | null | undefined, value: unknown) =>
  !chosen?.length || chosen.some((one) => Number(one) === Number(value));

/** Transfers that were entered by hand count in the smallest unit only. */
const countOf = ({ number, basicNumber }: Line) => Number(number ?? basicNumber ?? 0);

/** What one unit of a line was sold or moved for. */
const priceOf = ({ gift, reservedNumber5, price }: Line) =>
  gift === 1 ? 0 : Number(reservedNumber5 || price || 0);

export const moneyOf = (line: Line) => countOf(line) * priceOf(line);

/** What the smallest unit of each goods costs. */
export function costsOf({ goodsPrices }: Pick<SampleCompany, 'goodsPrices'>) {
  const costs = new Map<number, number>();
  for (const { goodsId, priceTypeId, price } of goodsPrices) {
    if (priceTypeId === purchasePrice && !costs.has(goodsId)) costs.set(goodsId, price);
  }
  return (goodsId: number) => costs.get(goodsId) ?? 0;
}

/** The audited lines that a report asks for, the newest document first. */
function linesOf(kind: KindName, asked: LineReportQuery, { company }: Context) {
  return searchDocuments(company, kind, { ...asked, warehouseIds: null, status: 4 })
    .filter(
      ({ warehouseId, warehouseId1 }) =>
        isChosen(asked.warehouseIds, warehouseId) && isChosen(asked.warehouseId1s, warehouseId1),
    )
    .flatMap((document) =>
      document.lines
        .filter(({ goodsId }) => isChosen(asked.goodsIds, goodsId))
        .map((line) => ({ document, line })),
    );
}

const rowOf = ({ document, line }: { document: BookDocument; line: Line }): LineReportRow => ({
  workerName: document.companyWorker ?? document.createByName,
  goodsName: line.goodsName,
  totalNumber: countOf(line),
  price: priceOf(line),
  unit: line.basicUnit ?? line.unit ?? undefined,
  businessCode: document.code,
  auditTime: document.auditTime,
  ...(document.kind === 'transfer' && {
    warehouseName1: String(document.warehouseName1),
    warehouseName: document.warehouseName,
  }),
});

/** An adjustment bills the difference between the prices. */
const billed = ({ line }: { line: Line }) =>
  moneyOf(line) - countOf(line) * Number(line.reservedNumber3 ?? 0);

const answers = (kind: KindName, money = ({ line }: { line: Line }) => moneyOf(line)) => ({
  list: (asked: LineReportQuery, context: Context) => pageOf(linesOf(kind, asked, context), asked, rowOf),
  sum: (asked: LineReportQuery, context: Context) => {
    const lines = linesOf(kind, asked, context);
    return reply({
      sumNumber: sum(lines.map(({ line }) => line.basicNumber ?? countOf(line))),
      sumMoney: sum(lines.map(money)),
    });
  },
});

const sales = answers('salesOutbound');
const returns = answers('salesReturn');
const adjustments = answers('salesAdjustment', billed);
const transfers = answers('transfer');

export const lineReportHandlers = handlers({
  '/data/io/sale/outbound/list': sales.list,
  '/data/io/sale/outbound/list/sum': sales.sum,
  '/data/io/sale/back/list': returns.list,
  '/data/io/sale/back/list/sum': returns.sum,
  '/data/io/sale/adjust/list': adjustments.list,
  '/data/io/sale/adjust/list/sum': adjustments.sum,
  '/data/io/allocation/list': transfers.list,
  '/data/io/allocation/list/sum': transfers.sum,
});
