import type { ApiResult } from '@/core/api';
import { formatNow } from '@/core/dates';
import { isEmptyObj } from '@/core/keys';
import type { Sql } from '@/core/ports/database';
import type { GoodsUnit } from '@/core/units';
import { isEmptied, type SentCount, taskStates } from '@/documents/rules';
import { answering, refuse, refused, type Worker } from '../answering';
import { anyOf } from '../conditions';
import type { CountedItem } from '../rules/countBodies';
import { type CountColumn, countColumn, countKey } from '../rules/countKeys';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { logTypes, refuseWhileSending } from '../uploads/uploadLog';
import {
  countingTask,
  goodsColumns,
  newCountRow,
  notGeneral,
  type Plan,
  refuseDoubles,
  removeUncounted,
  type Task,
  taskDetail,
  withStoredUnits,
} from './countTask';
import { countedHere, isFromService, withoutCount } from './unsentCounts';

type CountRow = Row<'inventory_item'>;

export function taskItems(
  { companyId }: Worker,
  { id, inventoryId, times }: Task,
  plan: Plan | undefined,
  countOf = (pass: CountColumn) => `i.${pass}`,
): Promise<CountedItem[]> {
  const pass = countColumn(times);
  return store.all<CountedItem>(
    `select ${goodsColumns}, g.unit, part.inventoryId, part.taskId, part.times, i.id as stockItemId,
       i.baseNumber as stockNumber, i.produceDate, i.batch, i.note, ${pass ? countOf(pass) : '0'} as inventory
     from inventory_task_goods part join company_goods g on g.id = part.goodsId and g.companyId = ?
       left join inventory_item i on i.inventoryId = part.inventoryId and i.goodsId = g.id and i.warehouseId = ?
     where part.inventoryId = ? and part.taskId = ? and part.times = ? and g.id not in ${notGeneral}
     order by g.id, i.id`,
    [companyId, plan?.warehouseId ?? null, inventoryId, id, times, companyId],
  );
}

type StockCountDetail = Omit<Task, 'worker'> &
  Pick<Plan, 'code' | 'chargerName' | 'warehouseName'> & {
    worker: string | null;
    items: (CountedItem & { stock: number | null; gus?: GoodsUnit[] })[];
    total: number;
  };

/** A stock-taking task with its goods. */
export async function getPdDetail(query?: { id?: number | string }): Promise<ApiResult<StockCountDetail>> {
  if (!query) return refused('参数不能为空！');
  return answering(async (worker) => {
    const { task, plan, detail } = await taskDetail(query.id, '盘点');
    const items = await withStoredUnits(worker, await taskItems(worker, task, plan));
    return {
      ...detail,
      items: items.map((item) => ({ ...item, stock: item.stockNumber })),
      total: items.length,
    };
  });
}

/** A screen's count; goods of a task name their unit in one field, found goods in the other. */
export interface GivenCount extends SentCount {
  goodsName?: string | null;
  baseUnit?: string | null;
  unit?: string | null;
}

interface Counted {
  plan: Plan;
  pass: CountColumn;
}

/**
 * Counts go to the row of the same goods, batch and date. A row whose entry got another date loses its count to it. One that
 * was wrong in the books counts 0 then, or its stock would stay in them beside what was counted.
 */
async function storeCounts(sql: Sql, worker: Worker, { plan, pass }: Counted, items: readonly GivenCount[]) {
  const rows = await sql.all<CountRow>(
    'select * from inventory_item where inventoryId = ? and warehouseId = ?',
    [plan.id, plan.warehouseId],
  );
  refuseDoubles(items);
  const byKey = new Map(rows.map((row) => [countKey(row), row]));
  const keys = items.map(countKey);
  const left = rows.filter(
    (row) => items.some(({ stockItemId }) => stockItemId === row.id) && !keys.includes(countKey(row)),
  );
  const changed = { updatedBy: worker.workerId, updatedTime: formatNow('yyyy-MM-dd hh:mm:ss') };
  const counted = items.map((item, index) => {
    const own = rows.find((row) => row.id === item.stockItemId && countKey(row) === keys[index]);
    const row = own ?? byKey.get(keys[index] ?? '');
    const found = Number(item.inventory);
    const count = { [pass]: found, invenFinal: found, ...changed, ...countedHere(row, pass) };
    if (!row) return { ...newCountRow(plan, worker, item), ...count };
    return { ...row, ...(item.note && { note: item.note }), companyId: plan.companyId, ...count };
  });
  const given = anyOf(
    'id',
    left.map(({ id }) => id),
  );
  await sql.run(`update inventory_item set ${withoutCount(pass)} where ${given.sql}`, given.values);
  const books = rows.filter(({ id }) => id <= firstOwnId);
  const kept = left.flatMap((row) => {
    if (isEmptied(row, items, books))
      return [{ ...row, [pass]: 0, invenFinal: 0, ...changed, ...countedHere(row, pass) }];
    // It is to count again, and until then the service must not keep the count that it has.
    return isFromService(row, pass) ? [{ ...row, [pass]: null, ...countedHere(row, pass) }] : [];
  });
  await putRows(sql, 'inventory_item', [...kept, ...counted]);
}

/** Why a task can't end. Goods that are kept without dates and batches are counted once, whatever the books list. */
function uncounted(items: readonly CountedItem[]): string | undefined {
  const isCounted = ({ inventory }: CountedItem) => inventory !== null;
  for (const item of items) {
    if (isCounted(item)) continue;
    if (item.batchEnable || item.produceEnable) return '还有数据没有填写盘点结果，不能提交!';
    if (!items.some((one) => one.goodsId === item.goodsId && isCounted(one)))
      return `${item.goodsName}至少要盘一个生产日期！`;
  }
  return undefined;
}

/** A task may name goods that were entered since the last synchronisation: they show nowhere and are not counted. */
async function unknownGoods({ companyId }: Worker, { id, times }: Task): Promise<string | undefined> {
  const unknown = await store.all(
    `select distinct goodsId from inventory_task_goods
     where taskId = ? and times = ? and goodsId not in (select id from company_goods where companyId = ?)`,
    [id, times, companyId],
  );
  return unknown.length > 0
    ? `这个任务有${unknown.length}种产品本机没有，请先同步产品数据再完成盘点！`
    : undefined;
}

export interface Submission<Item> {
  taskId?: number | string;
  /** A value of `taskStates`: `done` also ends the task. */
  status?: number;
  items?: readonly Item[] | null;
}

/** Stores counts of a stock-taking task. Goods that are not among the items keep theirs. */
export async function savePd(submission?: Submission<GivenCount>): Promise<ApiResult<void>> {
  if (!submission || isEmptyObj(submission)) return refused('参数不能为空！');
  return answering(async (worker) => {
    const { taskId, status } = submission;
    const counted = await countingTask(taskId, '盘点');
    const { task, plan } = counted;
    const given = (submission.items ?? []).filter(({ inventory }) => `${inventory ?? ''}`.trim());
    await store.transaction(async (sql) => {
      refuseWhileSending(logTypes.count, task.id);
      await storeCounts(sql, worker, counted, given);
      if (status !== taskStates.done) await removeUncounted(sql, plan);
    });
    if (status !== taskStates.done) return;
    const open = uncounted(await taskItems(worker, task, plan)) ?? (await unknownGoods(worker, task));
    if (open) refuse(open);
    await store.transaction(async (sql) => {
      await sql.run('update inventory_task set status = 3 where id = ? and status = 2', [task.id]);
      await removeUncounted(sql, plan);
    });
  });
}
