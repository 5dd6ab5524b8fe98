import { randomString } from '../numbers';
import type { RefreshName } from '../refresh';
import type { LoginRecord, LoginState, OfflineChoice } from './types';

export type LoginAction =
  | { type: 'refreshEvent'; payload: { eventType: RefreshName } }
  | { type: 'login'; payload: { login: Partial<LoginRecord> } }
  | { type: 'logout' }
  /** The service is being asked. Until it answers, and without it, the last user of this device may work offline. */
  | { type: 'loginning'; payload: { offlineLogin: Partial<LoginRecord> } }
  /** The service could not be reached: nothing was refused, so the token and the drafts stay. */
  | { type: 'unreached'; payload: { offlineLogin: Partial<LoginRecord> } }
  | { type: 'setOfflineStatus'; payload: { offlineStatus: 0 | 1 } }
  | { type: 'setOfflineSkip'; payload: { offlineSkip: OfflineChoice } };

export const initialLoginState: LoginState = {
  loginning: 0,
  login: {},
  logined: 0,
  eventType: '',
  eventValue: '',
  offlineStatus: '',
  offlineLogin: {},
  offlineSkip: { isLx: 0 },
};

export const refreshEvent = (eventType: RefreshName): LoginAction => ({
  type: 'refreshEvent',
  payload: { eventType },
});
export const login = (record: Partial<LoginRecord>): LoginAction => ({
  type: 'login',
  payload: { login: record },
});
export const logout = (): LoginAction => ({ type: 'logout' });
export const setOfflineStatus = (offlineStatus: 0 | 1): LoginAction => ({
  type: 'setOfflineStatus',
  payload: { offlineStatus },
});
export const setOfflineSkip = (offlineSkip: OfflineChoice): LoginAction => ({
  type: 'setOfflineSkip',
  payload: { offlineSkip },
});

export function loginReducer(state: LoginState, action: LoginAction): LoginState {
  switch (action.type) {
    case 'refreshEvent':
      return { ...state, eventType: action.payload.eventType, eventValue: randomString(15) };
    case 'loginning':
    case 'unreached': {
      const { offlineLogin } = state.logined ? state : action.payload;
      return { ...state, loginning: action.type === 'loginning' ? 1 : 0, offlineLogin };
    }
    case 'login': {
      const record = { ...action.payload.login };
      return { ...state, logined: 1, loginning: 0, login: record, offlineLogin: record };
    }
    case 'logout':
      return { ...state, logined: 0, loginning: 0, login: {}, offlineLogin: {} };
    case 'setOfflineStatus':
      return { ...state, offlineStatus: action.payload.offlineStatus };
    case 'setOfflineSkip':
      return { ...state, offlineSkip: { ...action.payload.offlineSkip } };
    default:
      return state;
  }
}
