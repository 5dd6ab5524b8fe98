import { getLoginState, signedInAt, watchActions } from '../login/loginStore';
import { askToSignIn } from '../nav/askToSignIn';
import type { ServicePath } from './contract';

interface SentCall {
  path: string;
  /** When it left, and who was signed in then. */
  at: number;
  user: string | undefined;
}

/** A session that began this short a time ago has not expired. */
const freshMs = 10_000;

export const signOut: ServicePath = '/portal/logout';

/** Calls that led to a sign-in; true once that did not help, so that another one would change nothing. */
const refused = new Map<string, boolean>();

watchActions(({ type }) => {
  if (type === 'logout') refused.clear();
});

const currentUser = () => getLoginState().login.loginPhone;

export const leaving = (path: string): SentCall => ({ path, at: performance.now(), user: currentUser() });

export function accepted({ path }: SentCall): void {
  refused.delete(path);
}

/**
 * For a call that the service refused since nobody was signed in. True when somebody has signed in after it left: it can
 * be sent again. Otherwise the user is asked to sign in, unless he just did so for this call, or wanted to be signed out.
 */
export function asksAgain({ path, at, user }: SentCall): boolean {
  const now = currentUser();
  const signedInSince = now !== undefined && signedInAt() > at;
  const signedOutSince = now === undefined && user !== undefined;
  const hopeless = refused.get(path) || (refused.has(path) && at - signedInAt() < freshMs);
  refused.set(path, hopeless);
  if (signedInSince) return user === undefined || user === now;
  if (!hopeless && !signedOutSince && path !== signOut) askToSignIn();
  return false;
}
