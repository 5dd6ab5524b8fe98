import { formatNow } from '@/core/dates';
import type { Sql } from '@/core/ports/database';
import { ofOneUser } from '@/core/storage';
import { refuse } from '../answering';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';

export const logTypes = { document: 1, count: 2, deletedDocument: 3, visit: 4, deletedVisit: 5 } as const;
export type LogType = (typeof logTypes)[keyof typeof logTypes];

interface UploadLogEntry extends Pick<Row<'upload_log'>, 'businessId' | 'companyId' | 'msg'> {
  type: LogType;
  /** 1 taken by the service, 0 refused; null: sent, and no answer came (yet). */
  result: 1 | 0 | null;
}

/** Rows are only added: the newest one of a record tells how it stands. */
export function writeLog(sql: Sql, entry: UploadLogEntry): Promise<void> {
  return putRows(sql, 'upload_log', [{ ...entry, updatedTime: formatNow('yyyy-MM-dd hh:mm:ss') }]);
}

/** Whether the service may hold a record without having said so. */
export async function isUnanswered(sql: Sql, type: LogType, id: number): Promise<boolean> {
  const [last] = await sql.all<{ result: UploadLogEntry['result'] }>(
    'select result from upload_log where businessId = ? and type = ? order by id desc limit 1',
    [id, type],
  );
  return last?.result === null;
}

const sending = new Set<string>();
// The next user's records have the same ids, and no answer comes any more for those of the last one.
ofOneUser(() => sending.clear());

export const isSending = (type: LogType, id: number) => sending.has(`${type}/${id}`);

export const beingSent = '正在上传，请稍候！';

export function refuseWhileSending(type: LogType, id: number): void {
  if (isSending(type, id)) refuse(beingSent);
}

/**
 * Nobody changes these records while they wait for their turn: what was changed then would stay here, and its old version
 * go up. `release` gives one back after its turn.
 */
export async function whileSending<Result>(
  type: LogType,
  ids: readonly number[],
  task: (release: (id: number) => void) => Promise<Result>,
): Promise<Result> {
  const held = new Set(ids);
  const release = (id: number) => {
    if (held.delete(id)) sending.delete(`${type}/${id}`);
  };
  for (const id of ids) sending.add(`${type}/${id}`);
  try {
    return await task(release);
  } finally {
    ids.forEach(release);
  }
}
