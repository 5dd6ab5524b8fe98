import { useCallback, useEffect, useRef, useState } from 'react';
import type { Permission } from '../ports/permissions';
import { type PointText, stopWatchPosition, watchPosition } from '../position';

/** `late`: still looking, but for longer than anybody waits without a word. */
type State = 'looking' | 'late' | 'refused';

const patienceMs = 10_000;

/** Where the user stood when the screen opened; the first fix counts however late it comes. */
export function useFirstFix(): { position?: PointText; state: State; retry: () => void } {
  const watch = useRef<(() => void) | null>(null);
  const stop = useRef(() => {});
  const [position, setPosition] = useState<PointText>();
  const [state, setState] = useState<State>('looking');

  const look = useCallback((permission?: Permission) => {
    let over = false;
    const late = setTimeout(() => setState('late'), patienceMs);
    const end = () => {
      over = true;
      clearTimeout(late);
      stopWatchPosition(watch);
    };
    setState('looking');
    void watchPosition(watch, permission).then((found) => {
      if (over) return;
      end();
      if (found) setPosition(found.location);
      else setState('refused');
    });
    stop.current = end;
  }, []);

  useEffect(() => {
    look();
    return () => stop.current();
  }, [look]);
  const retry = () => {
    stop.current();
    // Whoever refused it for good has to hear where it is allowed.
    look('exactLocation');
  };
  return { position, state, retry };
}
