import { type ApiResult, answerCodes, postOnce } from '@/core/api';
import type { Sql } from '@/core/ports/database';
import { getNetwork } from '@/core/ports/network';
import { wordsOf } from '../answering';
import { store } from '../store';
import {
  beingSent,
  isSending,
  isUnanswered,
  type LogType,
  refuseWhileSending,
  whileSending,
  writeLog,
} from './uploadLog';

/** Bodies are put together from columns; the areas that own these paths type them for their screens. */
const post = postOnce as (path: string, body: object) => Promise<ApiResult<unknown>>;

interface Parcel {
  path: string;
  body: object;
  /** Takes what was sent off the device, and nothing else. */
  remove: (sql: Sql) => Promise<void>;
}

/** How one kind of record goes up. */
export interface UploadKind {
  type: LogType;
  /** Reads the record as it stands now; nothing when it is gone. */
  pack: (id: number) => Promise<Parcel | undefined>;
  missing: string;
  /** What the user should know before this record goes up. */
  warning?: (id: number) => Promise<string | undefined>;
}

const { signedOut, notReached, toConfirm } = answerCodes;
const noNetwork = '无法连接服务器，请检查网络';
const maybeTaken = '上次上传没有得到答复，服务器可能已经收到。请先在单据列表中核对，确定要再次上传吗？';

/** Sends one record. What has no answer stays, and stays marked, until the user says what to do. */
async function sendOne({ type, pack, missing }: UploadKind, companyId: number, id: number) {
  const entry = { type, businessId: id, companyId };
  const unanswered = await isUnanswered(store, type, id);
  const unsent = async (code: number, msg: string) => {
    // An earlier attempt may still have arrived.
    await writeLog(store, { ...entry, result: unanswered ? null : 0, msg });
    return { code, msg };
  };
  if (!(await getNetwork())) return unsent(notReached, noNetwork);
  // Written before the record is read and sent: from here on nobody changes it, and a client killed in the middle still
  // knows that it asked.
  await writeLog(store, { ...entry, result: null, msg: '上传没有得到答复，请核对后再次上传' });
  const parcel = await pack(id).catch(wordsOf);
  if (typeof parcel === 'string') return unsent(1, parcel);
  // What is gone needs no upload.
  if (!parcel) return unsent(0, missing);
  const reply = await post(parcel.path, parcel.body);
  if (reply.code === notReached) return reply;
  // Nobody looked at it, so it says nothing of an earlier attempt either.
  if (reply.code === signedOut) return unsent(signedOut, reply.msg ?? '');
  await store.transaction(async (sql) => {
    await writeLog(sql, { ...entry, result: reply.code === 0 ? 1 : 0, msg: reply.msg ?? '' });
    if (reply.code === 0) await parcel.remove(sql);
  });
  return reply.code === 0 ? { code: 0, msg: '上传成功！' } : reply;
}

/** What to ask the user about before a record is sent. */
const doubtAbout = async ({ type, warning }: UploadKind, id: number) =>
  (await isUnanswered(store, type, id)) ? maybeTaken : warning?.(id);

/** One record at the user's wish; `again` once he was asked about what is in doubt. */
export function uploadOne(kind: UploadKind, companyId: number, id: number, again: boolean) {
  refuseWhileSending(kind.type, id);
  return whileSending(kind.type, [id], async (): Promise<ApiResult<unknown>> => {
    const doubt = again ? undefined : await doubtAbout(kind, id);
    if (doubt) return { code: toConfirm, msg: doubt };
    const { code, msg } = await sendOne(kind, companyId, id);
    return { code: code === 0 || code === signedOut ? code : 1, msg };
  });
}

/** Single uploads would fail as well. */
const unreached = (taken: number) => ({
  code: notReached,
  msg: taken > 0 ? `上传成功：${taken}条。${noNetwork}` : noNetwork,
});

/**
 * All that wait, one after the other. What is in doubt is left to the user. A missing network ends it, and so does a
 * lost sign-in; both are answered with their own code, for the rest can go on once they are back.
 */
export async function uploadAll(
  kind: UploadKind,
  companyId: number,
  ids: readonly number[],
): Promise<ApiResult<unknown>> {
  const queue = ids.filter((id) => !isSending(kind.type, id));
  if (queue.length === 0) return { code: 1, msg: beingSent };
  return whileSending(kind.type, queue, async (release) => {
    let taken = 0;
    for (const id of queue) {
      if (!(await doubtAbout(kind, id))) {
        if (!(await getNetwork())) return unreached(taken);
        const { code, msg } = await sendOne(kind, companyId, id);
        if (code === 0) taken++;
        if (code === signedOut) return { code, msg };
        if (code === notReached) return unreached(taken);
      }
      release(id);
    }
    return taken === queue.length
      ? { code: 0, msg: '上传成功！' }
      : { code: 1, msg: `总共:${queue.length}条，上传成功：${taken}条，未成功上传的请点击单独上传！` };
  });
}

/** Records of a type that the service has not said it has. Takes a table with `id` and `companyId`. */
export const notTaken = (
  type: LogType,
  table: string,
) => `${table}.id not in (select businessId from upload_log
  where type = ${type} and companyId = ${table}.companyId and result = 1)`;
