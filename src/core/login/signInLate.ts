import { isSigningIn } from '../nav/askToSignIn';
import { inBackground } from '../storage';
import { autoSignIn, signInAgain } from './autoSignIn';
import type { LoginAction } from './loginReducer';
import { getLoginState } from './loginStore';

/** Milliseconds until a service that did not answer is asked again: soon at first, later once a minute. */
const soon = 4000;
const seldom = 60_000;

let next: ReturnType<typeof setTimeout> | undefined;

/**
 * The last user of this device is not signed in, though the service may be reached. Not while he works in offline mode: a
 * token that is refused would take his record from under the order that he writes.
 */
function isWaiting(): boolean {
  const { logined, loginning, offlineStatus, offlineLogin, offlineSkip } = getLoginState();
  return offlineStatus === 1 && !logined && !loginning && offlineSkip.isLx !== 1 && !!offlineLogin.loginPhone;
}

function tryOn(pause = soon): void {
  clearTimeout(next);
  next = setTimeout(async () => {
    if (!isWaiting()) return;
    // The sign-in screen asks by itself, and not while another user signs in there.
    if (!isSigningIn()) await signInAgain();
    tryOn(Math.min(2 * pause, seldom));
  }, pause);
}

/** Whoever started without a network, or whose sign-in was lost on the way, is signed in once the service answers. */
export function signInLate({ type }: LoginAction): void {
  if (type === 'unreached') tryOn();
  if ((type === 'setOfflineStatus' || type === 'setOfflineSkip') && isWaiting()) inBackground(autoSignIn());
}
