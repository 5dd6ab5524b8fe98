import { type ApiResult, apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { keepClient } from '@/core/ports/keepClient';
import { inBackground } from '@/core/storage';
import { answering, refuse } from '../answering';
import { putRows } from '../schema/putRows';
import { store } from '../store';
import { importPage } from './importPage';

/** Reading a page of 10,000 goods stops a slow phone for a quarter of a second, and on 3G it takes half a minute. */
const pageSize = 2500;

/**
 * Brings one category up to date, page by page. The time to ask from next is the start of this run and is written with
 * its last page only: after a broken run the next one asks for the same rows again.
 */
export function syncCategory(type: number): Promise<ApiResult<void>> {
  const started = formatNow('yyyy-MM-dd hh:mm:ss');
  // Data without the screens that show it are of no use on the road.
  inBackground(keepClient());
  return answering(async ({ workerId }) => {
    const [log] = await store.all<{ updatedTime: string }>(
      'select updatedTime from synch_log where type = ?',
      [type],
    );
    const query = { lastSynchronizationTime: log?.updatedTime, pageSize, type, workerId };
    for (let currentPage = 1, more = true; more; currentPage++) {
      const path = '/open/api/data/synchronization/internal/offline/fetch';
      const { code, msg, item } = await apiRequest(path, { ...query, currentPage });
      if (code !== 0 || !item) return refuse(msg ?? '没有收到数据');
      more = (item.maxTotal ?? 0) > currentPage * pageSize;
      await store.transaction(async (sql) => {
        await importPage(sql, item);
        if (!more) await putRows(sql, 'synch_log', [{ id: type + 1, type, updatedTime: started }]);
      });
    }
  });
}
