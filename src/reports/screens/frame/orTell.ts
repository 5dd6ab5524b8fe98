import { type ApiResult, answerCodes } from '@/core/api';
import { toast } from '@/core/ui';

/** Says why there are no new sums, also when the network failed: the former ones would pass for those of the new rows. */
export async function orTell<Item>(
  asked: Promise<ApiResult<Item>>,
  say = toast.fail,
): Promise<ApiResult<Item>> {
  const result = await asked;
  if (result.code !== 0 && result.code !== answerCodes.signedOut) say(result.msg ?? '');
  return result;
}
