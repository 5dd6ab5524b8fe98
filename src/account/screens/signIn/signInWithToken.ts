import { login_storageTokenName } from '@/core/constants';
import { dispatch, getLoginState, login, logout, recordOfToken } from '@/core/login';
import { getNetwork } from '@/core/ports/network';
import { storage } from '@/core/storage';

/** Signs in with the stored token; true when somebody is signed in then. A refused token changes nothing. */
export async function signInWithToken(): Promise<boolean> {
  const token = await storage.get(login_storageTokenName).catch(() => undefined);
  if (token === undefined || !(await getNetwork())) return false;
  if (!token) {
    dispatch(logout());
    return false;
  }
  const answer = await recordOfToken(token);
  // The application's own attempt may have been faster.
  if (!answer) return getLoginState().logined === 1;
  if (answer.code !== 0 || !answer.item) return false;
  dispatch(login(answer.item));
  return true;
}
