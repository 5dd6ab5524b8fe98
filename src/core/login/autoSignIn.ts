import { apiRequest } from '../api/apiRequest';
import { login_storageTokenName } from '../constants';
import { getNetwork } from '../ports/network';
import { storage } from '../storage';
import { logout } from './loginReducer';
import { dispatch, getLoginState, watchActions } from './loginStore';
import { loadSignInCaches } from './signInCaches';

export const queryLoginState = '/portal/login/with/token';

/**
 * Signs in with the stored token. Without a network nothing happens and the token stays. An answer that comes after
 * the user signed in or out by hand changes nothing any more.
 */
export async function autoSignIn(): Promise<void> {
  const token = await storage.get(login_storageTokenName).catch(() => null);
  const connected = await getNetwork();
  if (!connected || getLoginState().logined) return;
  if (!token) {
    dispatch(logout());
    return;
  }
  dispatch({ type: 'loginning' });
  let overtaken = false;
  const stopWatching = watchActions(({ type }) => {
    if (type === 'login' || type === 'logout') overtaken = true;
  });
  const { code, item } = await apiRequest(queryLoginState, { loginToken: token });
  if (code === 0 && item?.companyId && !overtaken) await loadSignInCaches();
  stopWatching();
  if (overtaken) return;
  if (code === 0 && item) dispatch({ type: 'login', payload: { login: item } });
  else dispatch(code === 10 ? { type: 'unreached' } : logout());
}
