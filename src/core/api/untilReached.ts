import { answerOf } from './answerOf';
import { type ApiResult, answerCodes } from './contract';

const pause = 4000;
const attempts = 50;

/**
 * Asks again for some minutes while the service can't be reached and the answer is still wanted: in shops the network
 * comes and goes. `missed` hears of the first failure.
 */
export async function untilReached<Item>(
  ask: () => Promise<ApiResult<Item>>,
  wanted: () => boolean,
  missed?: (words?: string) => void,
): Promise<ApiResult<Item>> {
  let result: ApiResult<Item> = await answerOf(ask);
  if (result.code === answerCodes.notReached && wanted()) missed?.(result.msg);
  for (let attempt = 1; attempt < attempts && result.code === answerCodes.notReached && wanted(); attempt++) {
    await new Promise((done) => setTimeout(done, pause));
    if (wanted()) result = await answerOf(ask);
  }
  return result;
}
