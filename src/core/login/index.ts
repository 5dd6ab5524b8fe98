import './contract';

export * from '../refresh';
export { namesUser, queryLoginState, recordOfToken, signInTried } from './autoSignIn';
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
export {
  busiConfigs,
  companyHas,
  getOfflineBusiConfigs,
  getPrintConfigs,
  getSalesDeparts,
  getUserStockPrices,
  initBasicConfigs,
  initSaleDepartConfigs,
  initUserStockPrices,
  loadSignInCaches,
  settingsKnown,
  useNewSettings,
  useSettings,
} from './signInCaches';
export type {
  BusinessConfig,
  LoginRecord,
  LoginState,
  OfflineChoice,
  PrintConfig,
  SalesDepartment,
  StockPriceType,
} from './types';
export { useOperations } from './useOperations';
export { useSecondTry } from './useSecondTry';
export { useUnreadAnnouncements } from './useUnreadAnnouncements';
