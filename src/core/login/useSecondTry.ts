import { useEffect, useRef } from 'react';
import { useAnyAction } from './hooks';

/** Loads what was refused again once the network or the signed-in user is back. */
export function useSecondTry(refused: boolean, reload: () => void): void {
  // What asks for a sign-in even then would never end it.
  const triedSignedIn = useRef(false);
  useEffect(() => {
    if (!refused) triedSignedIn.current = false;
  }, [refused]);
  useAnyAction((action) => {
    if (!refused) return;
    const connected = action.type === 'setOfflineStatus' && action.payload.offlineStatus === 1;
    const signedIn = action.type === 'login' && !triedSignedIn.current;
    if (signedIn) triedSignedIn.current = true;
    if (connected || signedIn) reload();
  });
}
