import { type ApiResult, apiRequest } from '@/core/api';
import { formatDate, formatNow, getDate } from '@/core/dates';
import { keepClient } from '@/core/ports/keepClient';
import { answering, refuse, signedInWorker } from '../answering';
import { refuseOverUnsentCounts } from '../counts/unsentCounts';
import { store } from '../store';
import { countTasks, writePage } from './synch_insertData';

const pageSize = 10_000;
/** Ten thousand goods take minutes where salesmen are. */
const milliseconds = 300_000;
/** Clocks of phones run ahead: what changed on the service a little earlier is asked for again. */
const overlap = 600_000;

const timePattern = 'yyyy-MM-dd hh:mm:ss';

/** A worker who changed the company keeps his phone number, and none of the data here are of the new one. */
async function lastTime(type: number, owner: string): Promise<string | undefined> {
  const [log] = await store.all<{ updatedTime: string }>(
    'select updatedTime from synch_log where type = ? and coalesce(msg, ?) = ?',
    [type, owner, owner],
  );
  const started = getDate(log?.updatedTime)?.getTime();
  return started ? formatDate(started - overlap, timePattern) : undefined;
}

/**
 * Brings one category up to date, page by page, and tells how many of its rows are here. The time to ask from next is
 * the start of this run and is written with its last page only: after a broken run the next one asks for the same rows
 * again.
 */
export function syncCategory(
  type: number,
  progress?: (rows: number, total: number) => void,
): Promise<ApiResult<void>> {
  const started = formatNow(timePattern);
  // Data without the screens that show them are of no use on the road.
  const kept = keepClient().catch((failure) => console.warn('offline client', failure));
  return answering(async ({ companyId, workerId }) => {
    const owner = `${companyId}/${workerId}`;
    if (type === countTasks) await refuseOverUnsentCounts(store);
    const query = { lastSynchronizationTime: await lastTime(type, owner), pageSize, type, workerId };
    const path = '/open/api/data/synchronization/internal/offline/fetch';
    const ask = (currentPage: number) => apiRequest(path, { currentPage, ...query }, {}, milliseconds);
    let answer = ask(1);
    for (let page = 1, more = true; more; page++) {
      const { code, msg, item = {} } = await answer;
      if (code !== 0) refuse(msg ?? '没有收到数据');
      if ((await signedInWorker())?.workerId !== workerId) refuse('账号已切换，请重新同步！');
      const total = item.maxTotal ?? 0;
      more = total > page * pageSize;
      // The next page is on its way while this one is written.
      if (more) answer = ask(page + 1);
      await writePage(item, type, more ? null : { updatedTime: started, msg: owner });
      progress?.(Math.min(page * pageSize, total), total);
    }
    await kept;
  });
}
