import { getLoginState } from '../login/loginStore';
import { answerOf } from './answerOf';
import { type ApiResult, answerCodes } from './contract';

const pause = 4000;
const attempts = 50;

/**
 * Asks again for some minutes while the service can't be reached and the answer is still wanted: in shops the network
 * comes and goes. Rests while there is none, and while the user is signed out. `missed` hears of the first failure.
 */
export async function untilReached<Item>(
  ask: () => Promise<ApiResult<Item>>,
  wanted: () => boolean,
  missed?: (words?: string) => void,
): Promise<ApiResult<Item>> {
  let signedIn = getLoginState().logined;
  let result: ApiResult<Item> = await answerOf(ask);
  if (result.code === answerCodes.notReached && wanted()) missed?.(result.msg);
  let left = attempts - 1;
  while (result.code === answerCodes.notReached && left > 0 && wanted()) {
    await new Promise((done) => setTimeout(done, pause));
    const { offlineStatus, logined } = getLoginState();
    // The automatic sign-in may have ended since.
    signedIn ||= logined;
    // In a cellar without any reception the attempts would be used up before the user is out again. For somebody who has
    // signed out they would bring up the sign-in.
    if (!wanted() || offlineStatus === 0 || (signedIn && !logined)) continue;
    left -= 1;
    result = await answerOf(ask);
  }
  return result;
}

/** A busy service is as good as none; what it refuses for reasons of its own stays refused. */
export async function unlessBusy<Item>(asking: Promise<ApiResult<Item>>): Promise<ApiResult<Item>> {
  const answer = await asking;
  return [0, 1, answerCodes.signedOut].includes(answer.code)
    ? answer
    : { ...answer, code: answerCodes.notReached };
}
