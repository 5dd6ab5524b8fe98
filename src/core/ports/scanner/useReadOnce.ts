import { useCallback, useEffect, useRef } from 'react';
import { useLatest } from '../../useLatest';
import { isNewRead, type LastRead } from './readOnce';

/** Hands on a read once per code in view. */
export function useReadOnce(active: boolean, onScan: (text: string) => void): (text: string) => void {
  const last = useRef<LastRead | undefined>(undefined);
  const latest = useLatest({ active, onScan });
  useEffect(() => {
    // After a pause the code that led to it is often still in view, and must not lead there again.
    if (active && last.current) last.current = { ...last.current, at: Date.now() };
  }, [active]);
  return useCallback((text: string) => {
    if (!latest.current.active || !text) return;
    const now = { text, at: Date.now() };
    const isNew = isNewRead(last.current, now);
    last.current = now;
    if (isNew) latest.current.onScan(text);
  }, []);
}
