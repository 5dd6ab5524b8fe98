import { dialogs } from '../ui/overlay/dialogs';
import { isLayerOpen } from '../ui/overlay/layers';
import { navigate, navigationRef } from './navigationService';
import { tabsRoute } from './openRoute';

export const signIn = '登录';

/** The sign-in screen is open, perhaps under what its user reads or does on top of it. */
export const isSigningIn = () =>
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes.some(({ name }) => name === signIn) === true;

/**
 * Opens the sign-in screen, which can't be left before somebody has signed in. One that is open already stays as it is:
 * the user may be resetting his password on top of it.
 */
export function askToSignIn(refresh?: () => void): void {
  if (!navigationRef.isReady() || isSigningIn()) return;
  // A question is answered first: those of the sign-in would wait behind it.
  const overSheet = isLayerOpen() && dialogs.get().length === 0;
  navigate(signIn, { type: 1, refresh, ...(overSheet && { overSheet }) });
}

/** For somebody who was signed out while he is at something: it lies under the sign-in until he is back. Tabs ask themselves. */
export function askOverWork(): void {
  if (navigationRef.isReady() && navigationRef.getRootState()?.routes.at(-1)?.name !== tabsRoute)
    askToSignIn();
}
