import { type LoginAction, useAnyAction } from '@/core/login';

const changes: readonly LoginAction['type'][] = ['login', 'logout', 'unreached'];

/** Runs when somebody signed in or out, and when the automatic sign-in ended without either. */
export function useUserChange(run: () => void): void {
  useAnyAction(({ type }) => {
    if (changes.includes(type)) run();
  });
}
