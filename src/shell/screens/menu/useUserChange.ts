import { type LoginAction, useAnyAction } from '@/core/login';

const changes: readonly LoginAction['type'][] = ['login', 'logout', 'unreached', 'setOfflineStatus'];

/** Runs when somebody signed in or out, and when the network came or went. */
export function useUserChange(run: () => void): void {
  useAnyAction(({ type }) => {
    if (changes.includes(type)) run();
  });
}
