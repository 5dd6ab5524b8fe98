import type { ReplyOf } from '../../../src/core/api/contract';
import { type BookDocument, searchDocuments, stockOf, sum } from '../../books';
import { handlers, reply } from '../../handlers';
import { cents } from '../../sample/random';
import { costsOf, moneyOf } from './lineReports';

type Report = ReplyOf<'/data/io/business/daily/report'>;
type WorkerDailyRow = NonNullable<Report['workerDailyList']>[number];
type Line = BookDocument['lines'][number];

/** What was delivered for whom, in a few numbers; `keyOf` names the groups. */
function grouped<Row>(rows: readonly Row[], keyOf: (row: Row) => string): [name: string, own: Row[]][] {
  const groups = new Map<string, Row[]>();
  for (const row of rows) groups.set(keyOf(row), [...(groups.get(keyOf(row)) ?? []), row]);
  return [...groups];
}

export const dailyReportHandlers = handlers({
  '/data/io/business/daily/report': ({ queryDate, column, sort, departIds }, { company }) => {
    const asked = { startDate: queryDate, endDate: queryDate, departIds, status: 4 };
    const sales = searchDocuments(company, 'salesOutbound', asked);
    const returns = searchDocuments(company, 'salesReturn', asked);
    const costOf = costsOf(company);
    const profitOf = (line: Line) => moneyOf(line) - Number(line.basicNumber) * costOf(line.goodsId);
    const saleOf = (lines: readonly Line[]) => cents(sum(lines.map(moneyOf)));
    const grossOf = (lines: readonly Line[]) => cents(sum(lines.map(profitOf)));
    const linesOf = (documents: readonly BookDocument[]) => documents.flatMap(({ lines }) => lines);
    const sold = linesOf(sales);

    const workerOf = ({ companyWorker }: BookDocument) => companyWorker ?? '';
    const workers = grouped([...sales, ...returns], workerOf).map(([workerName, documents]) => {
      const own = documents.filter(({ kind }) => kind === 'salesOutbound');
      const totalSale = saleOf(linesOf(own));
      const totalGrossProfit = grossOf(linesOf(own));
      return {
        workerName,
        totalSale,
        totalReturn: saleOf(linesOf(documents.filter(({ kind }) => kind === 'salesReturn'))),
        totalGrossProfit,
        totalGrossMargin: totalSale && totalGrossProfit / totalSale,
        customerNumber: own.length,
        customerBusinessPrice: own.length && cents(totalSale / own.length),
      };
    });
    const field = (column ?? 'totalSale') as keyof WorkerDailyRow;
    const direction = sort === 0 ? 1 : -1;
    const brandOf = new Map(company.goods.map(({ id, brandName }) => [id, brandName]));
    return reply({
      totalSale: saleOf(sold),
      totalReturn: saleOf(linesOf(returns)),
      totalGrossProfit: grossOf(sold),
      stockMoney: cents(sum(stockOf(company).map(({ goodsId, baseNumber }) => baseNumber * costOf(goodsId)))),
      requiredDutyNumber: company.workers.length,
      actualDutyNumber: company.workers.length - 1,
      workerDailyList: workers.sort(
        (a, b) =>
          direction *
          (field === 'workerName'
            ? a.workerName.localeCompare(b.workerName, 'zh')
            : Number(a[field]) - Number(b[field])),
      ),
      brandSales: grouped(sold, ({ goodsId }) => brandOf.get(goodsId) ?? '').map(([brandName, lines]) => ({
        brandName,
        sale: saleOf(lines),
        gross: grossOf(lines),
      })),
      goodsSales: grouped(sold, ({ goodsName }) => goodsName ?? '').map(([goodsName, lines]) => ({
        goodsName,
        sale: saleOf(lines),
      })),
    });
  },
});
