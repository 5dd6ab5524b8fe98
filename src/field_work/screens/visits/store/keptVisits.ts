import { type ApiResult, answerCodes, apiRequest, type BodyOf, postOnce } from '@/core/api';
import { refresh } from '@/core/login';
import type { VisitRecord } from '../../../rules/visits/visitRecord';

export const doing = () => apiRequest('/visiting/daily/doing', {});

export function tellLists(): void {
  refresh('选择拜访线路');
  refresh('拜访客户');
  refresh('拜访线路客户');
  refresh('正在拜访');
}

/** An end whose answer was lost may have worked: then the visit is not open any more, and can't be ended again. */
export async function endVisit(visitingId: number, note: string): Promise<ApiResult<null>> {
  const answer = await apiRequest('/visiting/daily/end', { visitingId, note });
  if (answer.code === 0) return answer;
  const open = await doing();
  return open.code === 0 && open.item?.id !== visitingId ? { code: 0 } : answer;
}

/** Begins a visit, or answers the one that is open, be it of another customer: an earlier start may have worked. */
export async function startVisit(body: BodyOf<'/visiting/daily/create'>): Promise<ApiResult<VisitRecord>> {
  const open = await doing();
  const unknown = open.code === answerCodes.notReached || open.code === answerCodes.signedOut;
  if (unknown || open.item) return open;
  return postOnce('/visiting/daily/create', body);
}
