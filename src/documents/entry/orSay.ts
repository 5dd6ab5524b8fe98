import { type ApiResult, answerCodes } from '@/core/api';
import { toast } from '@/core/ui';

/** Nobody signed in yet, or no network: asked again later. */
const laterCodes: readonly number[] = [answerCodes.signedOut, answerCodes.notReached];

/** Says why the service refuses a list of choices: in its own words unless given others. */
export async function orSay<Item>(
  asked: Promise<ApiResult<Item>>,
  say = (msg?: string) => toast.fail(msg ?? ''),
): Promise<ApiResult<Item>> {
  const result = await asked;
  if (result.code !== 0 && !laterCodes.includes(result.code)) say(result.msg);
  return result;
}
