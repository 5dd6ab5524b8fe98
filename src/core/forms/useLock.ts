import { useCallback, useRef, useState } from 'react';

export interface Lock {
  busy: boolean;
  /** Runs the work unless other work under this lock is still running. */
  run: (work: () => Promise<unknown>) => Promise<void>;
}

/** Lets one piece of work through at a time; several buttons may share it. */
export function useLock(): Lock {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const run = useCallback(async (work: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await work();
    } finally {
      running.current = false;
      setBusy(false);
    }
  }, []);
  return { busy, run };
}
