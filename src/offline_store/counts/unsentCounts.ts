import type { Sql } from '@/core/ports/database';
import { freeCount } from '@/documents/rules';
import { refuse } from '../answering';
import type { CountColumn } from '../rules/countKeys';
import type { Row } from '../schema/rows';

/**
 * The service's own rows take the counts too, so their ids don't tell what waits. This column, which the service leaves
 * to its callers, names the passes that were counted here: two tasks may count the same goods.
 */
const counted = 'reserved3';
const nameOf = (pass: CountColumn) => `${pass},`;

export function countedHere(row: Partial<Row<'inventory_item'>> | undefined, pass: CountColumn) {
  const others = row?.[counted]?.replace(nameOf(pass), '') ?? '';
  return { [counted]: others + nameOf(pass) };
}

/** Whether a count of the service was not replaced here yet: it can be told another one, but not that there is none. */
export function isFromService(row: Row<'inventory_item'>, pass: CountColumn): boolean {
  // One that was taken back here is still there.
  return row[counted]?.includes(nameOf(pass)) ? row[pass] === null : row[pass] !== null;
}

/** What the service is told of a pass: 0 where it has a count that was taken back here and not replaced. */
export const toldCount = (pass: CountColumn) =>
  `coalesce(i.${pass}, case when i.${counted} like '%${nameOf(pass)}%' then 0 end)`;

/** Takes the count of a pass out of rows, and with it the word that it waits. */
export const withoutCount = (pass: CountColumn) =>
  `${pass} = null, ${counted} = replace(${counted}, '${nameOf(pass)}', '')`;

export const hasUnsentCount = `coalesce(${counted}, '') like '%inven%'`;

/** Whether a task `t` has counts of its pass that wait: of its own goods or, in a free count, of whatever was found. */
export const hasCounts = `exists (select 1 from inventory_item i join inventory p on p.id = i.inventoryId
  where p.id = t.inventoryId and i.${counted} like '%inven' || t.times || ',%'
  and (p.inventoryType = ${freeCount}
    or i.goodsId in (select goodsId from inventory_task_goods where taskId = t.id and times = t.times)))`;

/** Rows of `inventory_item` that wait for the upload of a task; without a task nothing can be sent any more. */
export const isCountedHere = `${hasUnsentCount} and inventoryId in (select inventoryId from inventory_task)`;

/** The service's rows would replace the counts that wait here. */
export async function refuseOverUnsentCounts(sql: Sql): Promise<void> {
  const [unsent] = await sql.all(`select 1 from inventory_item where ${isCountedHere} limit 1`);
  if (unsent) refuse('还有盘点数据没有上传，请先上传再同步盘点任务！');
}
