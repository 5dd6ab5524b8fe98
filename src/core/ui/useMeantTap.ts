import { useEffect, useRef } from 'react';

export const doubleTapMs = 300;

/**
 * Tells whether a tap can be meant for what is shown: the second one of a double tap comes before the user has seen
 * what took the place of the first one's target.
 */
export function useMeantTap(shown?: unknown): () => boolean {
  const target = useRef({ shown, since: 0 });
  useEffect(() => {
    target.current = { shown, since: Date.now() };
  }, [shown]);
  return () => Date.now() - target.current.since > doubleTapMs;
}
