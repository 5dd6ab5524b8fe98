import { type ApiResult, answerCodes } from '@/core/api';
import { toast } from '@/core/ui';

/**
 * Loads the list again after one of its partners was changed, and tells a refusal. What has no answer may have been done
 * all the same.
 */
export async function showOutcome(
  answer: Promise<ApiResult<unknown>>,
  reload: () => void,
  refuse: (msg: string) => void = (msg) => toast.fail(msg),
): Promise<void> {
  const { code, msg = '' } = await answer;
  if (code !== 0) refuse(msg);
  if (code === 0 || code === answerCodes.notReached) reload();
}
