import type { ApiResult } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { runCustomSQL } from '../access/operations';
import { answering, refused } from '../answering';
import { every, where } from '../conditions';
import { type OfflinePage, pageOf } from '../rules/pageOf';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { logTypes } from '../uploads/uploadLog';
import { withUploadState } from '../uploads/uploadState';
import type { Plan, Task } from './countTask';

interface TaskFilter {
  status?: number | string | null;
  warehouseId?: number | string | null;
  inventoryType?: number | string | null;
  currentPage?: number;
  pageSize?: number;
}

type ListedTask = Pick<
  Task,
  'id' | 'inventoryUnitName' | 'worker' | 'times' | 'createdTime' | 'status' | 'warehouseId'
> &
  Pick<Plan, 'chargerName' | 'warehouseName' | 'code' | 'inventoryType'> & { workerName: string | null };

export type OfflineCountTask = ListedTask & { uploadStatus: 0 | 1 | 2; uploadMsg: string };

/** The tasks that the signed-in worker counts, or whose plan he is in charge of, until the plan is audited. */
export async function getPdrwList(filter?: TaskFilter): Promise<ApiResult<OfflinePage<OfflineCountTask>>> {
  if (!filter) return refused('参数不能为空！');
  return answering(async ({ companyId, workerId }) => {
    const [status, warehouseId, inventoryType] = [
      filter.status,
      filter.warehouseId,
      filter.inventoryType,
    ].map(Number);
    const wanted = every(
      // A task names its worker as text.
      where(
        't.companyId = ? and p.status < 5 and (t.worker = ? or p.charger = ?)',
        companyId,
        `${workerId}`,
        workerId,
      ),
      status && status > 0 && where('t.status = ?', status),
      warehouseId && warehouseId > 0 && where('t.warehouseId = ?', warehouseId),
      inventoryType && inventoryType > 0 && where('p.inventoryType = ?', inventoryType),
    );
    const from = `from inventory_task t join inventory p on p.id = t.inventoryId
      left join warehouse h on h.id = p.warehouseId left join company_worker w on w.id = t.worker where ${wanted.sql}`;
    const page = filter.currentPage || 1;
    const pageSize = filter.pageSize || pageSizeNum;
    const [[count], rows] = await Promise.all([
      store.all<{ total: number }>(`select count(*) as total ${from}`, wanted.values),
      store.all<ListedTask>(
        `select t.id, t.inventoryUnitName, t.worker, w.name as workerName, t.times, t.createdTime, p.chargerName,
           t.status, coalesce(h.name, p.warehouseName) as warehouseName, p.warehouseId, p.code, p.inventoryType
         ${from} order by p.createdTime desc, t.createdTime desc, t.id desc limit ? offset ?`,
        [...wanted.values, pageSize, (page - 1) * pageSize],
      ),
    ]);
    const list = await withUploadState(rows, logTypes.count, companyId);
    return pageOf(list, count?.total ?? 0, page, pageSize);
  });
}

export const off_getInventoryTaskList = (): Promise<ApiResult<Row<'inventory_task'>[]>> =>
  runCustomSQL('select * from inventory_task where inventoryId in (select id from inventory )');
