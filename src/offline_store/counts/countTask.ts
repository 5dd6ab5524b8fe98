import type { Sql } from '@/core/ports/database';
import { taskStates } from '@/documents/rules';
import { refuse, type Worker } from '../answering';
import { storedUnits } from '../catalogue/goodsUnits';
import { rowOf } from '../people/staff';
import { countColumn, countKey } from '../rules/countKeys';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';

export type Task = Row<'inventory_task'>;
export type Plan = Row<'inventory'>;

/** A task of goods that the books list, or of whatever is found. */
type CountKind = '盘点' | '清点';

/** A task with the names that its screen shows. */
export async function taskDetail(id: unknown, kind: CountKind) {
  const task =
    (await rowOf('inventory_task', id, `${kind}任务查询出错！`)) ?? refuse(`没有找到对应的${kind}任务!`);
  const worker = await rowOf('company_worker', task.worker, '员工信息查询出错！');
  const plan = await rowOf('inventory', task.inventoryId, '盘点记录信息查询出错！');
  const { code = null, chargerName = null, warehouseName = null } = plan ?? {};
  return { task, plan, detail: { ...task, code, chargerName, warehouseName, worker: worker?.name ?? null } };
}

/** A task under way, its plan and the column of its pass, or the reason why nothing can be counted. */
export async function countingTask(taskId: unknown, kind: CountKind) {
  const task =
    (await rowOf('inventory_task', taskId, `${kind}任务查询出错！`)) ?? refuse(`无此${kind}任务！`);
  if (task.status === taskStates.done) refuse(`${kind}已经完成提交，不能修改！`);
  if (task.status !== taskStates.counting) refuse(`${kind}任务不在${kind}中，不能${kind}！`);
  const pass = countColumn(task.times) ?? refuse(`${kind}次数有误！，不能${kind}！`);
  const plan =
    (await rowOf('inventory', task.inventoryId, `${kind}记录查询出错！`)) ?? refuse(`无此${kind}记录！`);
  return { task, plan, pass };
}

/** Goods that others are put together from are never counted. Takes the company. */
export const notGeneral = '(select parentId from goods_total where companyId = ?)';

export const goodsColumns = `g.name as goodsName, g.type, g.id as goodsId, g.barcode, g.code, g.packNorms, g.companyId,
  g.batch as batchEnable, g.productionTimeEnable as produceEnable`;

export async function withStoredUnits<Item extends { goodsId: number }>(
  { companyId }: Worker,
  items: readonly Item[],
) {
  const units = await storedUnits(companyId, [...new Set(items.map(({ goodsId }) => goodsId))]);
  return items.map((item) => ({ ...item, gus: units.get(item.goodsId) }));
}

interface Found {
  goodsId: number;
  batch?: string | null;
  produceDate?: string | null;
  baseUnit?: string | null;
  unit?: string | null;
  note?: string | null;
}

/** Of two counts of the same goods, batch and date one would be lost. */
export function refuseDoubles(items: readonly Found[]): void {
  if (new Set(items.map(countKey)).size < items.length) refuse('同一商品的批次和生产日期重复!');
}

/** A row for goods that the books don't know in this batch or of this date. */
export const newCountRow = (plan: Plan, { workerId }: Worker, item: Found) => ({
  companyId: plan.companyId,
  warehouseId: plan.warehouseId,
  inventoryId: plan.id,
  invenCode: plan.code,
  goodsId: item.goodsId,
  batch: item.batch,
  produceDate: item.produceDate,
  goodsKey: countKey(item),
  baseUnit: item.baseUnit ?? item.unit,
  note: item.note,
  baseNumber: 0,
  price: 0,
  revision: 1,
  createdBy: workerId,
});

/** Rows that were made here and lost their count. Those of the service stay: they are what is left to count. */
export async function removeUncounted(
  sql: Sql,
  { id, companyId }: Pick<Plan, 'id' | 'companyId'>,
): Promise<void> {
  await sql.run(
    `delete from inventory_item where inventoryId = ? and companyId = ? and id > ${firstOwnId}
       and inven1 is null and inven2 is null and inven3 is null`,
    [id, companyId],
  );
}
