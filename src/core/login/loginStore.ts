import { lxkd_skipStorgeName } from '../constants';
import { addStorage, loginAddStorage, loginoutRemoveStorage } from '../storage';
import { initialLoginState, type LoginAction, loginReducer } from './loginReducer';
import type { LoginState } from './types';

type Watcher = (action: LoginAction) => void;

let state = initialLoginState;
const watchers = new Set<Watcher>();

export function getLoginState(): LoginState {
  return state;
}

let lastSignIn = Number.NEGATIVE_INFINITY;

/** When somebody signed in last, in milliseconds since the client started. */
export const signedInAt = () => lastSignIn;

function keep(action: LoginAction): void {
  if (action.type === 'login') loginAddStorage(action.payload.login);
  if (action.type === 'logout') loginoutRemoveStorage();
  if (action.type === 'setOfflineSkip') addStorage(lxkd_skipStorgeName, action.payload.offlineSkip);
}

/** Applies one action; every watcher hears it, so that two events sent in one handler are two events. */
export function dispatch(action: LoginAction): void {
  state = loginReducer(state, action);
  if (action.type === 'login') lastSignIn = performance.now();
  keep(action);
  for (const watcher of [...watchers]) watcher(action);
}

export function watchActions(watcher: Watcher): () => void {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
}
