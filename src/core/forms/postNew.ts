import { postOnce } from '../api/apiRequest';
import { type ApiResult, answerCodes, type BodyOf, type PostingPath, type ReplyOf } from '../api/contract';
import { getLoginState } from '../login';
import { confirm } from '../ui';
import { contentOf, type Doubt, doubtOf, markAnswered, markSent } from './sentMarks';

/**
 * Sends something new, or a stored record with its `id`. `once` tells whether what the body brings about must not happen
 * twice, where its `id` does not: some bodies with one must not be sent again, and some without one only replace what the
 * service has. See `useSubmit`.
 */
export type Post = <P extends PostingPath>(
  path: P,
  body: BodyOf<P>,
  once?: boolean,
  extraHeaders?: Record<string, string>,
) => Promise<ApiResult<ReplyOf<P>>>;

/** The code of what was not sent, since the user thought better of it. */
export const notSent = -1;

const questions: Record<Doubt, string> = {
  unanswered: '上次提交后没有收到答复，可能已经成功。请先核对，再次提交可能会重复！',
  stored: '这份内容已经保存成功，再次提交会重复！',
};

/**
 * Stores a document on this device, marked like one that is sent: a client that is killed between the storing and
 * the removal of the draft would else offer the draft as if nothing had been stored.
 */
export async function storeHere<Item>(
  submission: string,
  store: () => Promise<ApiResult<Item>>,
): Promise<ApiResult<Item>> {
  await markSent(submission, submission);
  const result = await store();
  await markAnswered(submission, submission, result.code === 0 ? submission : undefined);
  return result;
}

/** Without a network nothing leaves the device, so nothing is left in doubt. */
const cutOff = () => getLoginState().offlineStatus === 0;

const changesStored = (body: unknown) =>
  typeof body === 'object' && body !== null && 'id' in body && Boolean(body.id);

export interface Submission {
  id: string;
  /** Earlier tries are in doubt no longer: their outcome shows. */
  seenAt?: number;
}

/**
 * Sends something so that it is never stored twice without the user's word. It is marked before it leaves, and the mark
 * goes with the service's answer only: not with a lost connection, a reload or a killed client.
 */
export async function postNew<P extends PostingPath>(
  { id, seenAt }: Submission,
  path: P,
  body: BodyOf<P>,
  once = !changesStored(body),
  extraHeaders?: Record<string, string>,
): Promise<ApiResult<ReplyOf<P>>> {
  // After an end that was not answered, what could be repeated before may belong to something else.
  if (!once && (await doubtOf(id, undefined, seenAt)) !== 'unanswered')
    return postOnce(path, body, extraHeaders);
  const content = contentOf(path, body);
  const doubt = await doubtOf(id, content, seenAt);
  if (doubt && !(await confirm({ text: questions[doubt], ok: '再次提交', danger: true }))) {
    return { code: notSent };
  }
  await markSent(id, content);
  const wasCutOff = cutOff();
  const result = await postOnce(path, body, extraHeaders);
  // An earlier try may have arrived all the same.
  const neverLeft = !doubt && wasCutOff && cutOff();
  if (result.code !== answerCodes.notReached || neverLeft)
    await markAnswered(id, content, result.code === 0 ? id : undefined);
  return result;
}
