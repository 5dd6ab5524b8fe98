import { dialogs } from '../ui/overlay/dialogs';
import { isLayerOpen } from '../ui/overlay/layers';
import { navigate, navigationRef } from './navigationService';

const signIn = '登录';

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
