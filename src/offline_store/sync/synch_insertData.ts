import { formatNow } from '@/core/dates';
import { refuseOverUnsentCounts } from '../counts/unsentCounts';
import { putRows } from '../schema/putRows';
import { store } from '../store';
import { importPage, type SyncPayload } from './importPage';

export const countTasks = 7;

interface FinishedRun {
  /** What the next run asks from. */
  updatedTime: string;
  /** Whose data came. */
  msg?: string;
}

/** All or nothing. `run` is null for a page that others of its run follow. */
export function writePage(payload: SyncPayload, type: number, run: FinishedRun | null): Promise<void> {
  return store.transaction(async (sql) => {
    if (type === countTasks) await refuseOverUnsentCounts(sql);
    await importPage(sql, payload);
    if (run) await putRows(sql, 'synch_log', [{ id: type + 1, type, ...run }]);
  });
}

/** Writes a page that is a whole run, and tells `done` how it went. */
export async function synch_insertData(
  payload: SyncPayload | null | undefined,
  type: number | string,
  done?: (ok: boolean, detail: unknown) => void,
): Promise<void> {
  await writePage(payload ?? {}, Number(type), { updatedTime: formatNow('yyyy-MM-dd hh:mm:ss') }).then(
    () => done?.(true, '完成'),
    (failure: unknown) => done?.(false, failure),
  );
}
