import { type ApiResult, answerCodes, apiRequest, type BodyOf } from '@/core/api';
import type { Post } from '@/core/forms';
import { refresh } from '@/core/refresh';
import { ofOneUser } from '@/core/storage';
import type { VisitRecord } from '../../../rules/visits/visitRecord';

export const doing = () => apiRequest('/visiting/daily/doing', {});

export function tellLists(): void {
  refresh('选择拜访线路');
  refresh('拜访客户');
  refresh('拜访线路客户');
  refresh('正在拜访');
}

/** The notes of ends that nobody answered: they may have worked, and can't be repeated then. */
const unanswered = new Map<number, string>();
ofOneUser(() => unanswered.clear());

export async function endVisit(visitingId: number, note: string): Promise<ApiResult<null>> {
  const answer = await apiRequest('/visiting/daily/end', { visitingId, note });
  if (answer.code === answerCodes.notReached) unanswered.set(visitingId, note);
  if (answer.code === 0 || unanswered.get(visitingId) !== note) return answer;
  const open = await doing();
  return open.code === 0 && open.item?.id !== visitingId ? { code: 0 } : answer;
}

/** Begins a visit, or answers the one that is open, be it of another customer: a start without an answer may have worked. */
export async function startVisit(
  post: Post,
  body: BodyOf<'/visiting/daily/create'>,
): Promise<ApiResult<VisitRecord>> {
  const open = await doing();
  const unknown = open.code === answerCodes.notReached || open.code === answerCodes.signedOut;
  if (unknown || open.item) return open;
  const answer = await post('/visiting/daily/create', body, false);
  if (answer.code !== answerCodes.notReached) return answer;
  const begun = await doing();
  return begun.item ? begun : answer;
}
