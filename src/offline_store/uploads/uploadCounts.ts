import { type ApiResult, answerCodes } from '@/core/api';
import type { Sql } from '@/core/ports/database';
import { freeCount } from '@/documents/rules';
import { answering, refuse, type Worker } from '../answering';
import { anyOf } from '../conditions';
import type { Task } from '../counts/countTask';
import { foundItems } from '../counts/freeCount';
import { taskItems } from '../counts/stockCount';
import { hasCounts, hasUnsentCount, toldCount, withoutCount } from '../counts/unsentCounts';
import { rowOf } from '../people/staff';
import { freeCountBody, stockCountBody } from '../rules/countBodies';
import { countColumn } from '../rules/countKeys';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { notTaken, type UploadKind, uploadAll, uploadOne } from './upload';
import { logTypes } from './uploadLog';

/**
 * The task goes with the counts that were sent. What other tasks of its plan counted stays, in the same rows too, and so
 * does what they have yet to count: the service's rows go with the last task.
 */
async function removeTask(sql: Sql, task: Task, rowIds: readonly number[]): Promise<void> {
  const sent = anyOf('id', rowIds);
  const pass = countColumn(task.times);
  if (pass) await sql.run(`update inventory_item set ${withoutCount(pass)} where ${sent.sql}`, sent.values);
  await sql.run('delete from inventory_task_goods where taskId = ?', [task.id]);
  await sql.run('delete from inventory_task where id = ?', [task.id]);
  await sql.run(
    `delete from inventory_item where ${sent.sql} and id > ${firstOwnId} and not ${hasUnsentCount}`,
    sent.values,
  );
  await sql.run(
    `delete from inventory_item where inventoryId = ?
       and not exists (select 1 from inventory_task t where t.inventoryId = inventory_item.inventoryId)`,
    [task.inventoryId],
  );
}

const missing = '没有找到对应的盘点任务!';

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
    // Of a pass that nobody can count here there is nothing to tell.
    const items = countColumn(task.times) ? await taskItems(worker, task, plan, toldCount) : [];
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

const waiting = `select t.id, ${hasCounts} as counted
  from inventory_task t where t.companyId = ? and ${notTaken(logTypes.count, 't')} order by t.id`;

const uncounted = '这个任务在本机还没有盘点数据，上传后会从本机移除，确定要上传吗？';

/** Uploads the counts of one task, or of all tasks that were counted here. Code 11 asks as `ywdUpload` does. */
export async function pdUpload(taskId?: number, again = false): Promise<ApiResult<unknown>> {
  const { item, ...refused } = await answering(async (worker) => {
    const { companyId } = worker;
    const tasks = await store.all<{ id: number; counted: number }>(waiting, [companyId]);
    if (taskId) {
      const task = tasks.find(({ id }) => id === taskId) ?? refuse(missing);
      if (!task.counted && !again) return { code: answerCodes.toConfirm, msg: uncounted };
      return uploadOne(tasksOf(worker), companyId, taskId, again);
    }
    const ids = tasks.filter(({ counted }) => counted).map(({ id }) => id);
    return ids.length > 0 ? uploadAll(tasksOf(worker), companyId, ids) : refuse(missing);
  });
  return item ?? refused;
}
