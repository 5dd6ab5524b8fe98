import { createContext, type ReactNode, Suspense, useEffect, useMemo } from 'react';
import { isSigningIn } from '../nav/askToSignIn';
import { inBackground, initPrintDykd } from '../storage';
import { Txt } from '../ui';
import { autoSignIn, signInAgain } from './autoSignIn';
import { followOtherPages } from './followOtherPages';
import { useAnyAction, useLogin } from './hooks';
import { initialLoginState, type LoginAction } from './loginReducer';
import { dispatch, getLoginState } from './loginStore';
import type { LoginState } from './types';

interface LoginContextValue {
  state: LoginState;
  dispatch: (action: LoginAction) => void;
}

export const LoginContext = createContext<LoginContextValue>({ state: initialLoginState, dispatch });

/** Milliseconds until a service that did not answer is asked again: soon at first, later once a minute. */
const soon = 4000;
const seldom = 60_000;
let clock: ReturnType<typeof setTimeout> | undefined;

/**
 * Whoever started without a network, or whose sign-in was lost on the way, is signed in once the service answers. Not while
 * he works in offline mode: a token that is refused would take his record from under the order that he writes.
 */
function isWaiting(): boolean {
  const { logined, loginning, offlineStatus, offlineLogin, offlineSkip } = getLoginState();
  return offlineStatus === 1 && !logined && !loginning && offlineSkip.isLx !== 1 && !!offlineLogin.loginPhone;
}

function tryOn(pause = soon): void {
  clearTimeout(clock);
  clock = setTimeout(async () => {
    if (!isWaiting()) return;
    // The service knows whoever came last: not the last user, once another one has signed in by hand.
    if (!isSigningIn()) await signInAgain().catch((error) => console.warn('sign-in', error));
    tryOn(Math.min(2 * pause, seldom));
  }, pause);
}

function signInLate({ type }: LoginAction): void {
  if (type === 'unreached') tryOn();
  if ((type === 'setOfflineStatus' || type === 'setOfflineSkip') && isWaiting()) inBackground(autoSignIn());
}

/** Owns the login state for the life of the application. */
export function LoginProvider({ children }: { children: ReactNode }) {
  const state = useLogin((whole) => whole);
  useEffect(() => {
    inBackground(autoSignIn());
    initPrintDykd();
    return followOtherPages();
  }, []);
  useAnyAction(signInLate);
  const value = useMemo(() => ({ state, dispatch }), [state]);
  return (
    <LoginContext.Provider value={value}>
      <Suspense fallback={<Txt align="center">正在加载中......</Txt>}>{children}</Suspense>
    </LoginContext.Provider>
  );
}
