import type { ApiResult } from '@/core/api';
import { formatNow } from '@/core/dates';
import { isEmptyObj } from '@/core/keys';
import type { Sql } from '@/core/ports/database';
import type { GoodsUnit } from '@/core/units';
import { freeCount, taskStates } from '@/documents/rules';
import { answering, refuse, refused, type Worker } from '../answering';
import { anyOf } from '../conditions';
import type { FoundItem } from '../rules/countBodies';
import { countColumn, countKey } from '../rules/countKeys';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';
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
import type { GivenCount, Submission } from './stockCount';
import { countedHere, withoutCount } from './unsentCounts';

type CountRow = Row<'inventory_item'>;

/** Everything that was counted in the pass of a task, whether the service knew of the goods or not. */
export async function foundItems({ companyId }: Worker, { times }: Task, plan: Plan): Promise<FoundItem[]> {
  const pass = countColumn(times);
  if (!pass) return [];
  return store.all<FoundItem>(
    `select ${goodsColumns}, g.unit as baseUnit, i.id, i.inventoryId, i.goodsKey, i.baseNumber, i.produceDate,
       i.batch, i.note, i.${pass}, ? as times
     from inventory_item i join company_goods g on g.id = i.goodsId and g.companyId = ?
     where i.inventoryId = ? and i.warehouseId = ? and i.${pass} is not null and g.id not in ${notGeneral}
     order by i.goodsKey, i.id`,
    [times, companyId, plan.id, plan.warehouseId, companyId],
  );
}

type FreeCountDetail = Omit<Task, 'worker' | 'inventoryId' | 'status'> &
  Pick<Plan, 'code' | 'chargerName' | 'warehouseName'> & {
    worker: string | null;
    items: (FoundItem & { gus?: GoodsUnit[] })[];
    total: number;
    inventoryId: number;
    status: number;
  };

/** A free count with what was found so far. */
export async function getQdDetail(query?: { id?: number | string }): Promise<ApiResult<FreeCountDetail>> {
  if (!query) return refused('参数不能为空！');
  return answering(async (worker) => {
    const { task, plan, detail } = await taskDetail(query.id, '清点');
    if (plan?.inventoryType !== freeCount) return refuse('该任务不是清点类型！');
    const items = await withStoredUnits(worker, await foundItems(worker, task, plan));
    const { id: inventoryId } = plan;
    return { ...detail, status: task.status ?? 0, inventoryId, items, total: items.length };
  });
}

/** The picker of a free count asks the service, which may know goods that this device has never fetched. */
async function refuseUnknown(sql: Sql, companyId: number, items: readonly GivenCount[]): Promise<void> {
  const given = anyOf(
    'id',
    items.map(({ goodsId }) => goodsId),
  );
  const known = await sql.all<{ id: number }>(
    `select id from company_goods where companyId = ? and ${given.sql}`,
    [companyId, ...given.values],
  );
  const ids = new Set(known.map(({ id }) => id));
  const unknown = items.filter(({ goodsId }) => !ids.has(goodsId)).map(({ goodsName }) => goodsName);
  if (unknown.length > 0) refuse(`本机没有产品：${unknown.join('、')}，请先同步产品数据再保存！`);
}

/** Stores the whole count of a pass: what is not among the items loses its count. */
export async function saveQd(submission?: Submission<GivenCount>): Promise<ApiResult<void>> {
  if (!submission || isEmptyObj(submission)) return refused('参数不能为空！');
  return answering(async (worker) => {
    const { companyId, workerId } = worker;
    const { taskId, status, items } = submission;
    const { task, plan, pass } = await countingTask(taskId, '清点');
    if (plan.inventoryType !== freeCount) refuse('该任务不是清点类型！');
    if (!items?.length) return refuse('要保存的产品不能为空!');
    const now = formatNow('yyyy-MM-dd hh:mm:ss');
    const changed = { updatedBy: workerId, updatedTime: now };
    await store.transaction(async (sql) => {
      refuseWhileSending(logTypes.count, task.id);
      const general = await sql.all<{ parentId: number }>(
        'select distinct parentId from goods_total where companyId = ?',
        [companyId],
      );
      const single = items.filter(({ goodsId }) => !general.some(({ parentId }) => parentId === goodsId));
      if (!single.length) refuse('要保存的产品不能为空并且会自动过滤掉总产品!');
      refuseDoubles(single);
      await refuseUnknown(sql, companyId, single);
      const rows = await sql.all<CountRow>(
        'select * from inventory_item where inventoryId = ? and companyId = ? and warehouseId = ?',
        [plan.id, companyId, plan.warehouseId],
      );
      if (status === taskStates.done && !rows.some((row) => row[pass]))
        refuse('未填写任何清点结果，不能提交!');

      await sql.run(
        `update inventory_item set ${withoutCount(pass)} where inventoryId = ? and companyId = ? and warehouseId = ?`,
        [plan.id, companyId, plan.warehouseId],
      );
      const byKey = new Map(rows.map((row) => [countKey(row), row]));
      const counted = single.map((item) => {
        const count = Number(item.inventory) || 0;
        const stored = byKey.get(countKey(item));
        const row = stored ?? { ...newCountRow(plan, worker, item), invenFinal: count };
        const kept = { ...row, ...(item.note && { note: item.note }) };
        return { ...kept, ...changed, ...countedHere(stored, pass), [pass]: count };
      });
      await putRows(sql, 'inventory_item', counted);
      await removeUncounted(sql, { id: plan.id, companyId });
      if (status !== taskStates.done) return;
      await sql.run(
        'update inventory_task set status = 3, endDate = ?, updatedTime = ?, updatedBy = ? where id = ? and status = 2',
        [now, now, workerId, task.id],
      );
    });
  });
}
