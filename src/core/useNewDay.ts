import { useEffect, useRef } from 'react';
import { formatNow } from './dates';
import { useShown } from './nav';
import { useLatest } from './useLatest';

const now = () => formatNow('yyyy-MM-dd');

/** Runs on a screen that is still open when another day begins: at midnight, or once nothing lies over it. */
export function useNewDay(run: (today: string, before: string) => void): void {
  const latest = useLatest(run);
  const shown = useShown();
  const day = useRef(now());
  useEffect(() => {
    // A ticking clock also notices midnight after the client has slept through it.
    const clock = setInterval(() => {
      // What it loads may lead to a sign-in, which must not come over a form.
      if (!shown()) return;
      const before = day.current;
      day.current = now();
      if (day.current !== before) latest.current(day.current, before);
    }, 1000);
    return () => clearInterval(clock);
  }, [shown]);
}
