import { getLoginState, signInTried } from '@/core/login';
import { askToSignIn } from '@/core/nav';

/** Opens the sign-in screen when nobody is signed in and the service can be reached. */
export function offerSignIn(afterwards?: () => void): void {
  const { logined, offlineStatus } = getLoginState();
  if (logined || offlineStatus !== 1 || !signInTried()) return;
  askToSignIn(afterwards);
}
