import { isEmptied, type SentCount } from '../../../src/documents/rules';
import type { StockTake, StockTakeTask } from '../../../src/inventory';
import { documentsOf, type Entering, findDocument, goodsRow, saveDocument, stockOf, sum } from '../../books';
import type { Company } from '../../installation';
import { takingUnits } from './stockTaking';

/** Goods of one production date and batch. */
interface CountRow {
  id: number;
  goodsId: number;
  produceDate: string;
  batch: string;
  /** What the books said when the count began; null where the workers are not to know. */
  stock: number | null;
  note?: string | null;
  /** By pass; null where nobody has counted. */
  counts: (number | null)[];
  /** Unknown to the books: it stands here for its count only. */
  added?: true;
}

export interface CountTask {
  id: number;
  takeId: number;
  unitId?: number;
  worker: number;
  status: number;
  times: number;
  rows: CountRow[];
}

export const counting = 2;
const done = 3;
const passes = 3;
const free = 2;

export const takeOf = (company: Company, { takeId }: CountTask) =>
  findDocument(company, takeId, 'stockTake') as (StockTake & { tasks?: StockTakeTask[] }) | undefined;

const tasksOf = (company: Company) => company.table<CountTask>('countTasks', () => []);

/** What lies in a unit, and what should lie there but does not. */
function rowsOf(company: Company, taskId: number, take: StockTake, unitId?: number): CountRow[] {
  const goodsIds = takingUnits(company).find(({ id }) => id === unitId)?.goodsIds ?? [];
  const held = stockOf(company, new Set(goodsIds)).filter(
    (row) => row.warehouseId === Number(take.warehouseId),
  );
  const rows = goodsIds.flatMap((goodsId) => {
    const own = held.filter((row) => row.goodsId === goodsId);
    return own.length > 0 ? own : [{ goodsId, produceDate: '', batch: '', baseNumber: 0 }];
  });
  return rows.map(({ goodsId, produceDate, batch, baseNumber }, index) => ({
    id: taskId * 1000 + index,
    goodsId,
    produceDate,
    batch,
    stock: take.stockFlag === 0 ? null : baseNumber,
    counts: [],
  }));
}

/** Nobody sits at the computer that starts a stock take: it starts when one of its workers looks for his tasks. */
export function tasksFor(company: Company, workerId: number): CountTask[] {
  const tasks = tasksOf(company);
  for (const document of documentsOf(company, 'stockTake')) {
    const { charger, inventoryType } = document as StockTake;
    const units = (document.tasks ?? []) as StockTakeTask[];
    const planned = inventoryType === free ? [{ inventoryUnitId: undefined, worker: charger }] : units;
    if (document.status !== 0 || !planned.some(({ worker }) => Number(worker) === workerId)) continue;
    document.status = 1;
    for (const { inventoryUnitId: unitId, worker } of planned) {
      const id = Math.max(0, ...tasks.map((task) => task.id)) + 1;
      const rows = rowsOf(company, id, document as StockTake, unitId);
      tasks.push({
        id,
        takeId: document.id,
        unitId,
        worker: Number(worker),
        status: counting,
        times: 1,
        rows,
      });
    }
  }
  return tasks.filter((task) => task.worker === workerId && takeOf(company, task)).reverse();
}

export const findTask = (company: Company, id?: number) => tasksOf(company).find((task) => task.id === id);

const keyOf = ({ goodsId, produceDate, batch }: SentCount) =>
  `${goodsId}_${produceDate || ''}_${batch || ''}`;

/** Puts counts into the rows of the same goods, date and batch. Returns why it does not. */
export function storeCounts(
  task: CountTask,
  items: readonly SentCount[],
  whole: boolean,
): string | undefined {
  if (task.status !== counting) return '盘点已经完成提交，不能修改！';
  const keys = items.map(keyOf);
  if (new Set(keys).size < keys.length) return '同一商品的批次和生产日期重复!';
  const pass = task.times - 1;
  const books = task.rows.filter(({ added }) => !added);
  for (const row of task.rows) {
    // What lay under a date that was corrected was counted under the right one.
    const corrected = items.some((item) => item.stockItemId === row.id) && !keys.includes(keyOf(row));
    if (whole || corrected) row.counts[pass] = corrected && isEmptied(row, items, books) ? 0 : null;
  }
  for (const item of items) {
    const known = task.rows.find((row) => keyOf(row) === keyOf(item));
    const { produceDate, batch, goodsId = 0 } = item;
    const id = Math.max(task.id * 1000, ...task.rows.map((one) => one.id)) + 1;
    const row = known ?? {
      id,
      goodsId,
      produceDate: produceDate ?? '',
      batch: batch ?? '',
      stock: 0,
      counts: [],
      added: true,
    };
    const counted = item.inventory !== null && item.inventory !== undefined && item.inventory !== '';
    row.counts[pass] = counted ? Number(item.inventory) : null;
    row.note = item.note;
    const last = task.rows.findLastIndex((one) => one.goodsId === goodsId);
    if (!known) task.rows.splice(last < 0 ? task.rows.length : last + 1, 0, row);
  }
  const isCounted = ({ counts }: CountRow) => counts.some((count) => typeof count === 'number');
  task.rows = task.rows.filter((row) => isCounted(row) || !(whole || row.added));
  return undefined;
}

/**
 * What was counted becomes the stock: the differences leave or enter the warehouse with documents of their own. A free
 * count finds all that there is of its goods; otherwise what nobody counted stays.
 */
function settle(entering: Entering, company: Company, take: StockTake, tasks: readonly CountTask[]): void {
  const warehouseId = Number(take.warehouseId);
  const rows = tasks.flatMap(({ rows: own, times }) =>
    own.flatMap(({ counts, ...row }) => {
      const count = counts[times - 1];
      return typeof count === 'number' ? [{ ...row, count }] : [];
    }),
  );
  const held = stockOf(company, new Set(rows.map(({ goodsId }) => goodsId)))
    .filter((row) => row.warehouseId === warehouseId)
    .map((row) => ({ ...row, count: take.inventoryType === free ? 0 : row.baseNumber }));
  const places = new Map([...held, ...rows].map((row) => [keyOf(row), row]));
  const changes = [...places].flatMap(([key, { goodsId, produceDate, batch, count }]) => {
    const before = held.find((row) => keyOf(row) === key)?.baseNumber ?? 0;
    const goods = company.goods.find(({ id }) => id === goodsId);
    if (!goods || count === before) return [];
    const { goodsName, barcode, unit, price } = goodsRow(company, goods, 'stock');
    const basicNumber = Math.abs(count - before);
    const line = { goodsId, goodsName, barcode, unit, price, produceDate, batch, basicNumber };
    return [
      { missing: count < before, line: { ...line, number: basicNumber, numberStr: `${basicNumber}${unit}` } },
    ];
  });
  const enter = (kind: 'outbound' | 'inbound', subType: number, missing: boolean) => {
    const lines = changes.filter((change) => change.missing === missing).map(({ line }) => line);
    if (lines.length === 0) return;
    const totalAmount = sum(lines.map(({ price, basicNumber }) => Number(price) * basicNumber));
    const note = `盘点 ${take.code}`;
    saveDocument(entering, kind, { subType, warehouseId, totalAmount, status: 4, note }, lines);
  };
  enter('outbound', 4, true);
  enter('inbound', 9, false);
  saveDocument(entering, 'stockTake', {
    id: take.id,
    status: 5,
    results: [{ type: changes.length > 0 ? '有差异' : '无差异' }],
  });
}

/** Ends a task. A free count is made three times; the stock follows when all tasks of the stock take are done. */
export function endTask(entering: Entering, company: Company, task: CountTask): void {
  const take = takeOf(company, task);
  if (!take) return;
  if (take.inventoryType === free && task.times < passes) {
    task.times += 1;
    take.times = task.times;
    return;
  }
  task.status = done;
  const all = tasksOf(company).filter(({ takeId }) => takeId === task.takeId);
  if (all.every(({ status }) => status === done)) settle(entering, company, take, all);
}
