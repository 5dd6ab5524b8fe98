import { type RefObject, useCallback, useRef, useState } from 'react';
import { randomString } from '../numbers';

export interface Lock {
  busy: boolean;
  /** Runs the work unless other work under this lock is still running. */
  run: (work: () => Promise<unknown>) => Promise<void>;
  /** Id of what the buttons under this lock send. */
  work: RefObject<string>;
}

export const newWork = () => randomString(16);

/**
 * Lets one piece of work through at a time; several buttons may share it. `name` stands for work that is the same however
 * often its form is opened, such as a payment: after a lost answer the next try asks, whatever was typed anew.
 */
export function useLock(name?: string): Lock {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const [work] = useState(() => ({ current: name ?? newWork() }));
  const run = useCallback(async (task: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await task();
    } finally {
      running.current = false;
      setBusy(false);
    }
  }, []);
  return { busy, run, work };
}
