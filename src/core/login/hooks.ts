import { useEffect, useSyncExternalStore } from 'react';
import { useLatest } from '../useLatest';
import type { LoginAction } from './loginReducer';
import { getLoginState, watchActions } from './loginStore';
import type { LoginState } from './types';

/** One part of the login state; the screen is drawn again only when that part changes. */
export function useLogin<Part>(select: (state: LoginState) => Part): Part {
  const read = () => select(getLoginState());
  return useSyncExternalStore(watchActions, read, read);
}

/** Runs at every action of the login state. For the few screens that reload on all of them. */
export function useAnyAction(run: (action: LoginAction) => void): void {
  const latest = useLatest(run);
  useEffect(() => watchActions((action) => latest.current(action)), []);
}
