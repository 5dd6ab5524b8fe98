import type { Sql } from '@/core/ports/database';
import { refuse } from '../answering';

/**
 * The service's own rows take the counts too, so their ids don't tell what waits. This column, which the service leaves
 * to its callers, does.
 */
export const countedHere = { reserved3: 'offline' } as const;

/** Rows of `inventory_item` that wait for the upload of a task; without a task nothing can be sent any more. */
export const isCountedHere = `reserved3 = '${countedHere.reserved3}'
  and inventoryId in (select inventoryId from inventory_task)`;

/** The service's rows would replace the counts that wait here. */
export async function refuseOverUnsentCounts(sql: Sql): Promise<void> {
  const [unsent] = await sql.all(`select 1 from inventory_item where ${isCountedHere} limit 1`);
  if (unsent) refuse('还有盘点数据没有上传，请先上传再同步盘点任务！');
}
