import { createContext, type ReactNode, Suspense, useEffect, useMemo } from 'react';
import { inBackground, initPrintDykd } from '../storage';
import { Txt } from '../ui';
import { autoSignIn } from './autoSignIn';
import { followOtherPages } from './followOtherPages';
import { useAnyAction, useLogin } from './hooks';
import { initialLoginState, type LoginAction } from './loginReducer';
import { dispatch } from './loginStore';
import { signInLate } from './signInLate';
import type { LoginState } from './types';

interface LoginContextValue {
  state: LoginState;
  dispatch: (action: LoginAction) => void;
}

export const LoginContext = createContext<LoginContextValue>({ state: initialLoginState, dispatch });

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
