import { CommonActions } from '@react-navigation/native';
import { ofOneUser } from '../storage/ofOneUser';
import { dialogs } from '../ui/overlay/dialogs';
import { isLayerOpen } from '../ui/overlay/layers';
import { navigate, navigationRef } from './navigationService';
import { tabsRoute } from './openRoute';

const signIn = '登录';

// The next user finds no screen of the last one: the tabs are new, and of what lies over them only the sign-in goes on,
// with what he reads on top of it.
ofOneUser(() => {
  if (!navigationRef.isReady()) return;
  const routes = navigationRef.getRootState()?.routes ?? [];
  const tabs = routes.find(({ name }) => name === tabsRoute)?.state;
  const screen = tabs?.routes[tabs.index ?? 0]?.name;
  const begun = routes.findIndex(({ name }) => name === signIn);
  const kept = begun < 0 ? [] : routes.slice(begun).map(({ key, name, params }) => ({ key, name, params }));
  navigationRef.dispatch(
    CommonActions.reset({ index: kept.length, routes: [{ name: tabsRoute, params: { screen } }, ...kept] }),
  );
});

/**
 * Opens the sign-in screen, which can't be left before somebody has signed in. One that is open already stays as it is:
 * the user may be resetting his password on top of it.
 */
export function askToSignIn(refresh?: () => void): void {
  if (!navigationRef.isReady()) return;
  const open = navigationRef.getRootState()?.routes.some(({ name }) => name === signIn);
  if (open) return;
  // A question is answered first: those of the sign-in would wait behind it.
  const overSheet = isLayerOpen() && dialogs.get().length === 0;
  navigate(signIn, { type: 1, refresh, ...(overSheet && { overSheet }) });
}
