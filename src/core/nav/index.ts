export { askToSignIn } from './askToSignIn';
export { linking } from './linking';
export { navigate, navigationRef, reset } from './navigationService';
export { goBack, openRoute, replaceRoute, resetTo, type TabName, tabNames, tabsRoute } from './openRoute';
export * from './routes';
export { useHeader } from './useHeader';
export { type LeaveQuestion, stepBackByHeader, useLeave } from './useLeave';
export { useRouteParams } from './useRouteParams';
export { useShown } from './useShown';
