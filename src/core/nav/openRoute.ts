import { CommonActions, StackActions } from '@react-navigation/native';
import { navigationRef } from './navigationService';
import { type RouteName, type RouteParams, takesTopParams } from './routes';
import { leadBack } from './steps';

export const tabsRoute = '导航页';
export const tabNames = ['首页', '商圈', '应用', '我的'] as const;
export type TabName = (typeof tabNames)[number];

type ParamsOf<Name> = Name extends RouteName ? RouteParams[Name] : undefined;
type ParamsArg<Name> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** How a screen's parameters travel: one level deep, with `goBack` and `copy` left on top, unless the route says otherwise. */
function travelling(name: string, params: object | undefined): { name: string; params?: object } {
  if ((tabNames as readonly string[]).includes(name))
    return { name: tabsRoute, params: { screen: name, params } };
  if (!params || takesTopParams(name)) return { name, params };
  const { goBack, copy, ...own } = params as { goBack?: string; copy?: boolean };
  return { name, params: { params: own, ...(goBack && { goBack }), ...(copy && { copy }) } };
}

/** Shows a route; one that is already on the stack is returned to, with its old parameters where none are given. */
export function openRoute<Name extends RouteName | TabName>(name: Name, ...[params]: ParamsArg<Name>): void {
  if (!navigationRef.isReady()) return;
  const target = travelling(name, params as object | undefined);
  const options = { pop: true, merge: target.params === undefined };
  navigationRef.dispatch(CommonActions.navigate(target.name, target.params, options));
}

/** Leaves the current screen for good and shows a route instead: what was just saved must not be returned to. */
export function replaceRoute<Name extends RouteName | TabName>(name: Name, ...params: ParamsArg<Name>): void {
  if (!navigationRef.isReady()) return;
  const target = travelling(name, params[0] as object | undefined);
  const below = navigationRef.getRootState()?.routes.some((route) => route.name === target.name);
  if (below) openRoute(name, ...params);
  else navigationRef.dispatch(StackActions.replace(target.name, target.params));
}

/** Opens a route as the only one on the stack. */
export function resetTo<Name extends RouteName | TabName>(name: Name, ...[params]: ParamsArg<Name>): void {
  if (!navigationRef.isReady()) return;
  const target = travelling(name, params as object | undefined);
  navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [target] }));
}

/** What the back key does: the screen may hold its user. A route that stands alone gives way to the tabs. */
export function stepBack(): void {
  if (!navigationRef.isReady()) return;
  if (navigationRef.canGoBack()) navigationRef.dispatch(CommonActions.goBack());
  else navigationRef.dispatch(StackActions.replace(tabsRoute));
}

/** Leads one step back after an answer: nothing is asked. */
export const goBack = () => leadBack(stepBack);
