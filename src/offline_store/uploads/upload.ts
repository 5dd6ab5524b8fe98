import { type ApiResult, postOnce } from '@/core/api';
import type { Sql } from '@/core/ports/database';
import { getNetwork } from '@/core/ports/network';
import { store } from '../store';
import { isSending, isUnanswered, type LogType, whileSending, writeLog } from './uploadLog';

/** Bodies are put together from columns; the areas that own these paths type them for their screens. */
export const post = postOnce as (path: string, body: object) => Promise<ApiResult<unknown>>;

/** How one kind of record goes up. */
export interface UploadKind {
  type: LogType;
  /** Reads the record as it stands now and sends it; nothing when it is gone. */
  send: (id: number) => Promise<ApiResult<unknown> | undefined>;
  /** Takes it off the device once the service has it. */
  remove: (sql: Sql, id: number) => Promise<void>;
}

const signedOut = 2;
const notReached = 10;
/** The answer that makes `useSubmit` ask and send again. */
const askFirst = 11;
const maybeTaken = '上次上传没有得到答复，服务器可能已经收到。请先在单据列表中核对，确定要再次上传吗？';

/** Sends one record. What has no answer stays, and stays marked, until the user says what to do. */
async function sendOne({ type, send, remove }: UploadKind, companyId: number, id: number) {
  const entry = { type, businessId: id, companyId };
  if (!(await getNetwork())) {
    const msg = '无法连接服务器，请检查网络';
    // An earlier attempt may still have arrived.
    const result = (await isUnanswered(store, type, id)) ? null : 0;
    await writeLog(store, { ...entry, result, msg });
    return { code: notReached, msg };
  }
  // Written before the record is read and sent: from here on nobody changes it, and a client killed in the middle still
  // knows that it asked.
  await writeLog(store, { ...entry, result: null, msg: '上传没有得到答复，请核对后再次上传' });
  const reply = (await send(id)) ?? { code: 1, msg: '业务单未找到！' };
  if (reply.code === notReached) return reply;
  await store.transaction(async (sql) => {
    await writeLog(sql, { ...entry, result: reply.code === 0 ? 1 : 0, msg: reply.msg ?? '' });
    if (reply.code === 0) await remove(sql, id);
  });
  return reply;
}

/** One record at the user's wish; `again` once he was asked about an upload that had no answer. */
export function uploadOne(kind: UploadKind, companyId: number, id: number, again: boolean) {
  return whileSending(kind.type, id, async (): Promise<ApiResult<unknown>> => {
    if (!again && (await isUnanswered(store, kind.type, id))) return { code: askFirst, msg: maybeTaken };
    const { code, msg } = await sendOne(kind, companyId, id);
    return code === 0 ? { code, msg: '上传成功！' } : { code: 1, msg };
  });
}

/** All that wait, one after the other. What had no answer is left to the user; a lost network or sign-in ends it. */
export async function uploadAll(kind: UploadKind, companyId: number, ids: readonly number[]) {
  let taken = 0;
  for (const id of ids) {
    if (isSending(kind.type, id) || (await isUnanswered(store, kind.type, id))) continue;
    const { code } = await whileSending(kind.type, id, () => sendOne(kind, companyId, id));
    if (code === 0) taken++;
    if (code === notReached || code === signedOut) break;
  }
  return taken === ids.length
    ? { code: 0, msg: '上传成功！' }
    : { code: 1, msg: `总共:${ids.length}条，上传成功：${taken}条，未成功上传的请点击单独上传！` };
}
