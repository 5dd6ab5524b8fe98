import { useCallback, useRef, useState } from 'react';

export interface Lock {
  busy: boolean;
  /** Runs the task unless another one under this lock is still running. */
  run: (task: () => Promise<unknown>) => Promise<void>;
}

/** Lets one task through at a time; several buttons may share it. */
export function useLock(): Lock {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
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
  return { busy, run };
}
