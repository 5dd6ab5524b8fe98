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

const signOut: ServicePath = '/portal/logout';

/** The service knows him no more, and he has not heard of it yet: a sign-in would bring him back. */
let signingOut = false;

/** Calls that led to a sign-in; true once that did not help, so that another one would change nothing. */
const refused = new Map<string, boolean>();

watchActions(({ type }) => {
  if (type === 'logout') refused.clear();
  // The next user gets no answer to the last one's sign-out.
  if (type === 'login') signingOut = false;
});

const currentUser = () => getLoginState().login.loginPhone;

export function leaving(path: string): SentCall {
  if (path === signOut) signingOut = true;
  return { path, at: performance.now(), user: currentUser() };
}

export function accepted({ path }: SentCall): void {
  refused.delete(path);
  if (path === signOut) signingOut = false;
}

/**
 * For a call that the service refused since nobody was signed in. True when somebody has signed in after it left: it can
 * be sent again. Otherwise the user is asked to sign in, unless he just did so for this call, or wanted to be signed out.
 */
export function asksAgain({ path, at, user }: SentCall): boolean {
  const now = currentUser();
  const signedInSince = now !== undefined && signedInAt() > at;
  const wantsOut = signingOut || (now === undefined && user !== undefined);
  if (path === signOut) signingOut = false;
  const hopeless = refused.get(path) || (refused.has(path) && at - signedInAt() < freshMs);
  refused.set(path, hopeless);
  if (signedInSince) return user === undefined || user === now;
  if (!hopeless && !wantsOut) askToSignIn();
  return false;
}
