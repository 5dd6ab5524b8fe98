import type { ApiResult } from '../api/contract';

/**
 * A refusal, or no answer at all, after which the service may hold what was sent: the answer to the first try was lost, or
 * a colleague was faster. Then it counts as done.
 */
export async function orStored<Item>(
  sent: Promise<ApiResult<Item>>,
  isStored: () => Promise<boolean>,
): Promise<ApiResult<Item>> {
  const answer = await sent;
  return answer.code !== 0 && (await isStored()) ? { code: 0 } : answer;
}
