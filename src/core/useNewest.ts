import { useCallback, useEffect, useRef } from 'react';

/**
 * Only the newest answer counts. Call `begin` before asking; what it returns tells, once the answer is there, whether
 * nothing was begun since and the screen is still open.
 */
export function useNewest(): () => () => boolean {
  const begun = useRef(0);
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return useCallback(() => {
    const own = ++begun.current;
    return () => open.current && own === begun.current;
  }, []);
}
