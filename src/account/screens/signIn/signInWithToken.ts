import { login_storageTokenName } from '@/core/constants';
import { dispatch, login, logout, recordOfToken } from '@/core/login';
import { getNetwork } from '@/core/ports/network';
import { storage } from '@/core/storage';

/** Signs in with the stored token. One that is refused changes nothing. */
export async function signInWithToken(): Promise<void> {
  const token = await storage.get(login_storageTokenName).catch(() => undefined);
  if (token === undefined || !(await getNetwork())) return;
  if (!token) {
    dispatch(logout());
    return;
  }
  const answer = await recordOfToken(token);
  if (answer?.code === 0 && answer.item) dispatch(login(answer.item));
}
