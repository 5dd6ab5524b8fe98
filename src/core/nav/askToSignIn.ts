import { navigate, navigationRef } from './navigationService';

const signIn = '登录';

/**
 * Opens the sign-in screen, which can't be left before somebody has signed in. One that is open already stays as it is:
 * the user may be resetting his password on top of it.
 */
export function askToSignIn(refresh?: () => void): void {
  if (!navigationRef.isReady()) return;
  const open = navigationRef.getRootState()?.routes.some(({ name }) => name === signIn);
  if (!open) navigate(signIn, { type: 1, refresh });
}
