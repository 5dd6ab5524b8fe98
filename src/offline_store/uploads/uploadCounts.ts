import { type ApiResult, answerCodes } from '@/core/api';
import type { Sql } from '@/core/ports/database';
import { freeCount } from '@/documents/rules';
import { answering, refuse, type Worker } from '../answering';
import { anyOf } from '../conditions';
import type { Task } from '../counts/countTask';
import { foundItems } from '../counts/freeCount';
import { taskItems } from '../counts/stockCount';
import { hasUnsentCount, isCountedTask, withoutCount } from '../counts/unsentCounts';
import { rowOf } from '../people/staff';
import { freeCountBody, stockCountBody } from '../rules/countBodies';
import { countColumn } from '../rules/countKeys';
import { store } from '../store';
import { notTaken, type UploadKind, uploadAll, uploadOne } from './upload';
import { logTypes } from './uploadLog';

/** The task goes with the counts that were sent; what other tasks of its plan counted stays, in the same rows too. */
async function removeTask(
  sql: Sql,
  { id, times, inventoryId }: Task,
  rowIds: readonly number[],
): Promise<void> {
  const sent = anyOf('id', rowIds);
  const pass = countColumn(times);
  if (pass) await sql.run(`update inventory_item set ${withoutCount(pass)} where ${sent.sql}`, sent.values);
  await sql.run(`delete from inventory_item where ${sent.sql} and not ${hasUnsentCount}`, sent.values);
  await sql.run('delete from inventory_task_goods where taskId = ?', [id]);
  await sql.run('delete from inventory_task where id = ?', [id]);
  // What nobody counted goes with the last task of its plan.
  await sql.run(
    `delete from inventory_item where inventoryId = ? and not ${hasUnsentCount}
       and inventoryId not in (select inventoryId from inventory_task)`,
    [inventoryId],
  );
}

const missing = '没有找到对应的盘点任务!';
const nothingCounted = '该任务还没有盘点，上传后会从手机中移除，确定要上传吗？';

const tasksOf = (worker: Worker): UploadKind => ({
  type: logTypes.count,
  missing,
  async pack(id) {
    const task = await rowOf('inventory_task', id, '盘点任务查询出错！');
    const plan = await rowOf('inventory', task?.inventoryId, '盘点记录信息查询出错！');
    if (!task) return undefined;
    if (plan?.inventoryType === freeCount) {
      const items = await foundItems(worker, task, plan);
      return {
        path: '/inventory/my/task/save2',
        body: freeCountBody(id, plan.id, items),
        remove: (sql) =>
          removeTask(
            sql,
            task,
            items.map((item) => item.id),
          ),
      };
    }
    const items = await taskItems(worker, task, plan);
    const counted = items.flatMap(({ inventory, stockItemId }) =>
      inventory !== null && stockItemId ? [stockItemId] : [],
    );
    return {
      path: '/inventory/my/task/save',
      body: stockCountBody(id, items),
      remove: (sql) => removeTask(sql, task, counted),
    };
  },
});

const waiting = `select id, ${isCountedTask} as counted from inventory_task
  where companyId = ? and ${notTaken(logTypes.count, 'inventory_task')} order by id`;

/** Uploads the counts of one task, or of all tasks that were counted here. Code 11 asks as `ywdUpload` does. */
export async function pdUpload(taskId?: number, again = false): Promise<ApiResult<unknown>> {
  const { item, ...refused } = await answering(async (worker) => {
    const { companyId } = worker;
    const kind = tasksOf(worker);
    const tasks = await store.all<{ id: number; counted: number }>(waiting, [companyId]);
    if (taskId) {
      const task = tasks.find(({ id }) => id === taskId) ?? refuse(missing);
      if (!task.counted && !again) return { code: answerCodes.toConfirm, msg: nothingCounted };
      return uploadOne(kind, companyId, taskId, again);
    }
    const ids = tasks.filter(({ counted }) => counted).map(({ id }) => id);
    return ids.length > 0 ? uploadAll(kind, companyId, ids) : refuse(missing);
  });
  return item ?? refused;
}
