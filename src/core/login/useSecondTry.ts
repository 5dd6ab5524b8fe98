import { useEffect, useRef } from 'react';
import { answerCodes } from '../api/contract';
import { useAnyAction } from './hooks';

/**
 * Loads again what failed with this code (0 when nothing did) once the network or the signed-in user is back. What the
 * service refused for reasons of its own stays refused.
 */
export function useSecondTry(code: number, reload: () => void): void {
  const failed = code === answerCodes.signedOut || code === answerCodes.notReached;
  // What asks for a sign-in even then would never end it.
  const triedSignedIn = useRef(false);
  useEffect(() => {
    if (!failed) triedSignedIn.current = false;
  }, [failed]);
  useAnyAction((action) => {
    if (!failed) return;
    const connected = action.type === 'setOfflineStatus' && action.payload.offlineStatus === 1;
    const signedIn = action.type === 'login' && !triedSignedIn.current;
    if (signedIn) triedSignedIn.current = true;
    if (connected || signedIn) reload();
  });
}
