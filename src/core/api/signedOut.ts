import { getLoginState, signedInAt, watchActions } from '../login/loginStore';
import { askToSignIn } from '../nav/askToSignIn';

interface SentCall {
  path: string;
  /** When it left, and who was signed in then. */
  at: number;
  user: string | undefined;
}

/** A session that began this short a time ago has not expired. */
const freshMs = 10_000;

/** Calls that are refused to a user who has just signed in: signing in once more would change nothing. */
const hopeless = new Set<string>();

watchActions(({ type }) => {
  if (type === 'logout') hopeless.clear();
});

const currentUser = () => getLoginState().login.loginPhone;

export const leaving = (path: string): SentCall => ({ path, at: performance.now(), user: currentUser() });

export function accepted({ path }: SentCall): void {
  hopeless.delete(path);
}

/**
 * For a call that the service refused since nobody was signed in. True when somebody has signed in after it left: it can
 * be sent again. Otherwise the user is asked to sign in, unless he just did.
 */
export function asksAgain({ path, at, user }: SentCall): boolean {
  if (signedInAt() > at) return user === undefined || user === currentUser();
  if (at - signedInAt() < freshMs) hopeless.add(path);
  if (!hopeless.has(path)) askToSignIn();
  return false;
}
