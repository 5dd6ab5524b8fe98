import { useCallback, useEffect, useRef } from 'react';

/**
 * Only the newest answer counts. Call `begin` before asking; what it returns tells, once the answer is there, whether
 * nothing was begun since and the screen is still open.
 */
export function useNewest(): () => () => boolean {
  const begun = useRef(0);
  const begin = useCallback(() => {
    const own = ++begun.current;
    return () => own === begun.current;
  }, []);
  useEffect(() => () => void begin(), [begin]);
  return begin;
}
