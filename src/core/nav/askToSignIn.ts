import { dialogs } from '../ui/overlay/dialogs';
import { isLayerOpen } from '../ui/overlay/layers';
import { navigate, navigationRef } from './navigationService';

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
