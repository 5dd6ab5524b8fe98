import { CommonActions } from '@react-navigation/native';
import { signIn } from './askToSignIn';
import { navigationRef } from './navigationService';
import { tabsRoute } from './openRoute';

/**
 * The next user finds no screen of the last one: the tabs are new, and of what lies over them only the sign-in goes on, with
 * what he reads on top of it.
 */
export function forgetScreens(): void {
  if (!navigationRef.isReady()) return;
  const routes = navigationRef.getRootState()?.routes ?? [];
  const tabs = routes.find(({ name }) => name === tabsRoute)?.state;
  const screen = tabs?.routes[tabs.index ?? 0]?.name;
  const begun = routes.findIndex(({ name }) => name === signIn);
  const kept = begun < 0 ? [] : routes.slice(begun).map(({ key, name, params }) => ({ key, name, params }));
  navigationRef.dispatch(
    CommonActions.reset({ index: kept.length, routes: [{ name: tabsRoute, params: { screen } }, ...kept] }),
  );
}
