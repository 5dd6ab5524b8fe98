import { exact, type NumberLike, numberOf, toFixed } from '@/core/numbers';

export interface WorkerDailyRow {
  workerName?: string;
  totalSale?: NumberLike;
  totalReturn?: NumberLike;
  totalGrossProfit?: NumberLike;
  /** 0.25 for a quarter of the sales. */
  totalGrossMargin?: NumberLike;
  customerNumber?: NumberLike;
  customerBusinessPrice?: NumberLike;
}

export interface BrandDailyRow {
  brandName?: string;
  sale?: NumberLike;
  gross?: NumberLike;
}

export interface GoodsDailyRow {
  goodsName?: string;
  sale?: NumberLike;
}

/** An order that rows can be put into, and the column that it goes by. */
export interface SortedColumn {
  title: string;
  column: string;
  sort: '' | 'up' | 'down';
}

const column = (title: string, name: string): SortedColumn => ({ title, column: name, sort: '' });

export type DayPage = 'workers' | 'brands' | 'goods';

/** Salesmen are put in order by the service, the rest here. */
export const dayColumns: Record<DayPage, readonly SortedColumn[]> = {
  workers: [
    column('业务员', 'workerName'),
    column('销售额', 'totalSale'),
    column('退货额', 'totalReturn'),
    column('毛利额', 'totalGrossProfit'),
    column('毛利率', 'totalGrossMargin'),
    column('开单数量', 'customerNumber'),
    column('客单价', 'customerBusinessPrice'),
  ],
  brands: [column('销售额', 'sale'), column('毛利额', 'gross')],
  goods: [column('销售额', 'sale')],
};

export const chosenColumn = (columns: readonly SortedColumn[]) => columns.find(({ sort }) => sort);

/** The rows in the chosen order; without one as the service sent them. */
export function inOrder<Row extends BrandDailyRow | GoodsDailyRow>(
  rows: readonly Row[],
  columns: readonly SortedColumn[],
): Row[] {
  const chosen = chosenColumn(columns);
  if (!chosen) return [...rows];
  const valueIn = (row: Row) => numberOf((row as Record<string, NumberLike>)[chosen.column]);
  const sign = chosen.sort === 'up' ? 1 : -1;
  return [...rows].sort((a, b) => sign * (valueIn(a) - valueIn(b)));
}

/** Of 1 in percent, without the noise that would round 10.085 down. */
export const percent = (share: NumberLike) => toFixed(exact(100 * numberOf(share)));

/** What all salesmen sold together. */
export function salesmanTotals(rows: readonly WorkerDailyRow[]) {
  const total = (field: keyof WorkerDailyRow) =>
    exact(rows.reduce((sum, row) => sum + numberOf(row[field]), 0));
  const sale = total('totalSale');
  const orders = total('customerNumber');
  return {
    sale,
    returned: total('totalReturn'),
    profit: total('totalGrossProfit'),
    /** In percent: the mean of the salesmen's margins, whatever each of them sold. */
    margin: rows.length > 0 ? exact((100 * total('totalGrossMargin')) / rows.length) : 0,
    orders,
    perOrder: orders ? exact(sale / orders) : 0,
  };
}
