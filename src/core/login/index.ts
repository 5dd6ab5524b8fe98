import './contract';

export { askWithToken, namesUser, queryLoginState, signInTried, tokenAnswered } from './autoSignIn';
export { useAnyAction, useLogin } from './hooks';
export { LoginContext, LoginProvider } from './LoginProvider';
export {
  type LoginAction,
  login,
  logout,
  refreshEvent,
  setOfflineSkip,
  setOfflineStatus,
} from './loginReducer';
export { dispatch, getLoginState } from './loginStore';
export type { LoginRecord, LoginState, OfflineChoice } from './types';
export { useOperations } from './useOperations';
export { useSecondTry } from './useSecondTry';
