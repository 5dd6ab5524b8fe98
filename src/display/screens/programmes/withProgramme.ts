import { type ApiResult, answerCodes, apiRequest } from '@/core/api';
import type { DisplayActivity } from '../../rules/programme';

export interface WithProgramme<Application> {
  application: Application;
  activity?: DisplayActivity;
}

/** A stored application with its programme; `refuse` says why the programme is missing. */
export async function withProgramme<Application extends { displayId: number }>(
  asked: Promise<ApiResult<Application>>,
  refuse: (words: string) => void,
): Promise<ApiResult<WithProgramme<Application>>> {
  const { code, msg, item: application } = await asked;
  if (code !== 0 || !application) return { code, msg };
  const activity = await apiRequest('/display/info', { id: application.displayId });
  if (activity.code === answerCodes.notReached) return { code: activity.code, msg: activity.msg };
  if (activity.code !== 0) refuse(activity.msg ?? '');
  return { code, item: { application, activity: activity.item } };
}
