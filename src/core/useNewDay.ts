import { useEffect, useRef } from 'react';
import { formatNow } from './dates';
import { useLatest } from './useLatest';

const now = () => formatNow('yyyy-MM-dd');

/** Runs on a screen that is still open when another day begins. */
export function useNewDay(run: (today: string, before: string) => void): void {
  const latest = useLatest(run);
  const day = useRef(now());
  useEffect(() => {
    // A ticking clock also notices midnight after the client has slept through it.
    const clock = setInterval(() => {
      const before = day.current;
      day.current = now();
      if (day.current !== before) latest.current(day.current, before);
    }, 1000);
    return () => clearInterval(clock);
  }, []);
}
