import { useCallback, useRef, useState } from 'react';

/** State that whoever asks before the next drawing finds changed already. */
export function useCurrent<Value>(start: Value | (() => Value)) {
  const [value, draw] = useState(start);
  const held = useRef(value);
  const current = useCallback(() => held.current, []);
  const change = useCallback((next: (old: Value) => Value) => {
    const now = next(held.current);
    held.current = now;
    draw(() => now);
  }, []);
  return { value, current, change };
}
