import { getLoginState, signInTried } from '@/core/login';
import { askToSignIn as openSignIn } from '@/core/nav';

/** Opens the sign-in screen when nobody is signed in and the service can be reached. */
export function askToSignIn(afterwards?: () => void): void {
  const { logined, offlineStatus } = getLoginState();
  if (logined || offlineStatus !== 1 || !signInTried()) return;
  openSignIn(afterwards);
}
