import type { ApiResult } from '@/core/api';
import { failed } from '../answering';
import { anyOf, every, where } from '../conditions';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { isSending, type LogType } from './uploadLog';

/** 0 not uploaded, 1 uploaded, 2 tried in vain: `msg` tells why the last time. */
interface UploadStatus {
  code: 0 | 1 | 2;
  msg: string;
}

type Entry = Pick<Row<'upload_log'>, 'businessId' | 'result' | 'msg'>;

/** `entries` of one record, the newest first. */
function uploadState(entries: readonly Entry[]): UploadStatus {
  const [newest] = entries;
  if (!newest) return { code: 0, msg: '' };
  return entries.some(({ result }) => result === 1)
    ? { code: 1, msg: '' }
    : { code: 2, msg: newest.msg ?? '' };
}

/** How the uploads of these records stand, by their ids. */
export async function getUploadLogStatus(
  ids: readonly number[],
  type: LogType,
  companyId: number,
): Promise<ApiResult<Record<number, UploadStatus>>> {
  try {
    const own = every(where('type = ? and companyId = ?', type, companyId), anyOf('businessId', ids));
    const entries = await store.all<Entry>(
      `select businessId, result, msg from upload_log where ${own.sql} order by updatedTime desc, id desc`,
      own.values,
    );
    // What is on its way was not tried in vain.
    const stateOf = (id: number) =>
      uploadState(isSending(type, id) ? [] : entries.filter(({ businessId }) => businessId === id));
    return { code: 0, item: Object.fromEntries(ids.map((id) => [id, stateOf(id)])) };
  } catch (failure) {
    return failed(failure);
  }
}

/** Rows as the lists show them. Documents and visits that came from the service are there already. */
export async function withUploadState<Item extends { id: number }>(
  rows: readonly Item[],
  type: LogType,
  companyId: number,
): Promise<(Item & { uploadStatus: 0 | 1 | 2; uploadMsg: string })[]> {
  const ids = rows.map(({ id }) => id);
  const { item: states, msg } = await getUploadLogStatus(ids, type, companyId);
  if (!states) throw new Error(msg ?? '上传记录查询出错！');
  return rows.map((row) => {
    const fromService = type !== 2 && row.id <= firstOwnId;
    const { code, msg: uploadMsg } = states[row.id] ?? { code: 0, msg: '' };
    return { ...row, uploadStatus: fromService ? 1 : code, uploadMsg };
  });
}
