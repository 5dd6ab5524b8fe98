import { apiRequest, transportFailure } from '../api/apiRequest';
import { type ApiResult, answerCodes } from '../api/contract';
import { unlessBusy } from '../api/untilReached';
import { loadCompanySettings, restoreBusinessConfig } from '../company/companySettings';
import { login_storageName, login_storageTokenName, lxkd_loginStorgeName } from '../constants';
import { getNetwork } from '../ports/network';
import { forgetUser, ofOneUser, readLoginRecord, storage } from '../storage';
import { type LoginAction, login, logout } from './loginReducer';
import { dispatch, getLoginState, watchActions } from './loginStore';
import type { LoginRecord } from './types';

export const queryLoginState = '/portal/login/with/token';

let tried = false;

/** False until the automatic sign-in has its answer: before that, nobody can say that the user must sign in. */
export const signInTried = () => tried;

/** Always an action, so that a screen that waits for the end hears of it. */
function settle(answer: LoginAction): void {
  tried = true;
  dispatch(answer);
}

/** Without the service this device knows its user and his company from the last time. */
async function lastUser(): Promise<{ offlineLogin: Partial<LoginRecord> }> {
  await restoreBusinessConfig();
  return { offlineLogin: (await readLoginRecord(lxkd_loginStorgeName)) ?? {} };
}

/** A client that was killed between two users still holds what the first one left. */
async function forgetAnother({ loginPhone }: LoginRecord): Promise<void> {
  const last = await readLoginRecord(login_storageName);
  if (last && last.loginPhone !== loginPhone) await forgetUser(loginPhone);
}

/** A sign-in that names nobody is none: its user would be taken for another one, and the last one's work would go. */
export const namesUser = (answer: ApiResult<LoginRecord>): ApiResult<LoginRecord> =>
  answer.code === 0 && !answer.item?.loginPhone ? transportFailure('返回的数据无法识别') : answer;

let asked: Promise<unknown> | undefined;

// No answer to the last user comes.
ofOneUser(() => {
  asked = undefined;
});

/** Ends once no sign-in with the stored token is on its way: the service would know that user, not the next one. */
export const tokenAnswered = async (): Promise<unknown> => asked;

/** Nobody knows yet what the service says to the token. */
const open: ApiResult<LoginRecord> = { code: answerCodes.notReached };

/**
 * Asks for the login record behind a token and loads what its company's screens need. Once somebody has signed in or out
 * meanwhile the answer says nothing any more.
 */
async function recordOf(loginToken: string): Promise<ApiResult<LoginRecord>> {
  let overtaken = false;
  const stopWatching = watchActions(({ type }) => {
    if (type === 'login' || type === 'logout') overtaken = true;
  });
  const asking = unlessBusy(apiRequest(queryLoginState, { loginToken }));
  asked = Promise.all([asked, asking]);
  const answer = namesUser(await asking);
  if (answer.code === 0 && answer.item && !overtaken) {
    await forgetAnother(answer.item);
    if (answer.item.companyId) await loadCompanySettings();
  }
  stopWatching();
  return overtaken ? open : answer;
}

/** What the service says to the stored token; nothing where there is none. */
export async function askWithToken(): Promise<ApiResult<LoginRecord> | undefined> {
  // A locked phone keeps its secure store shut; nobody knows then whether somebody is signed in.
  const token = await storage.get(login_storageTokenName).catch(() => undefined);
  if (token === undefined || !(await getNetwork())) return open;
  return token ? recordOf(token) : undefined;
}

/** Nothing while it stays open who is signed in. */
async function answerToToken(): Promise<LoginAction | undefined> {
  if (getLoginState().logined) return undefined;
  const answer = await askWithToken().catch((error) => {
    // A full device can't be emptied of the user before him.
    console.warn('sign-in', error);
    return open;
  });
  if (answer?.code === answerCodes.notReached) return undefined;
  if (answer?.code === 0 && answer.item) return login(answer.item);
  // Who went into offline mode meanwhile writes orders under the stored record: he is asked once he comes back.
  return answer && getLoginState().offlineSkip.isLx === 1 ? undefined : logout();
}

/** Signs in with the stored token when the application starts. Without a network nothing happens and the token stays. */
export async function autoSignIn(): Promise<void> {
  // Where the network is poor the answer takes half a minute, in which orders are written already.
  dispatch({ type: 'loginning', payload: await lastUser() });
  settle((await answerToToken()) ?? { type: 'unreached', payload: await lastUser() });
}

/** Tries once more what got lost. The user goes on meanwhile, and hears of an answer only. */
export async function signInAgain(): Promise<void> {
  const answer = await answerToToken();
  if (answer) settle(answer);
}
