import { apiRequest } from '../api/apiRequest';
import { login_storageTokenName } from '../constants';
import { getNetwork } from '../ports/network';
import { storage } from '../storage';
import { type LoginAction, logout } from './loginReducer';
import { dispatch, getLoginState, watchActions } from './loginStore';
import { loadSignInCaches } from './signInCaches';

export const queryLoginState = '/portal/login/with/token';

let tried = false;

/** False until the automatic sign-in has its answer: before that, nobody can say that the user must sign in. */
export const signInTried = () => tried;

function settle(answer?: LoginAction): void {
  tried = true;
  if (answer) dispatch(answer);
}

/**
 * Signs in with the stored token. Without a network nothing happens and the token stays. An answer that comes after
 * the user signed in or out by hand changes nothing any more.
 */
export async function autoSignIn(): Promise<void> {
  const token = await storage.get(login_storageTokenName).catch(() => null);
  const connected = await getNetwork();
  if (!connected || getLoginState().logined) return settle();
  if (!token) return settle(logout());
  dispatch({ type: 'loginning' });
  let overtaken = false;
  const stopWatching = watchActions(({ type }) => {
    if (type === 'login' || type === 'logout') overtaken = true;
  });
  const { code, item } = await apiRequest(queryLoginState, { loginToken: token });
  if (code === 0 && item?.companyId && !overtaken) await loadSignInCaches();
  stopWatching();
  if (overtaken) return settle();
  if (code === 0 && item) return settle({ type: 'login', payload: { login: item } });
  settle(code === 10 ? { type: 'unreached' } : logout());
}
