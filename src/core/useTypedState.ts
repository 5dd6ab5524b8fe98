import { useCallback, useRef, useState } from 'react';

/** Keys without a pause between them, from a hand or from a scanner. */
export interface KeyRun {
  lastKey: number;
  /** Put back what its keys have changed. */
  undo: Set<() => void>;
}

/** A scanner types its digits closer together than any hand, but a slow phone may take them one after the other. */
const pauseMs = 600;

export const isUnderWay = (run: KeyRun) => Date.now() - run.lastKey <= pauseMs;

/** The run whose key is being taken just now. */
let typing: KeyRun | undefined;

/** Runs what a field does at a key, so that all of it can be undone. */
export function takeKey(run: KeyRun, take: () => void): void {
  typing = run;
  try {
    take();
  } finally {
    typing = undefined;
  }
}

interface Held<Value> {
  value: Value;
  /** What it would be without the keys of the latest run. */
  without?: { run: KeyRun; value: Value };
}

/** State that fields write into. A barcode typed into one of them leaves no trace; what else has changed meanwhile stays. */
export function useTypedState<Value>(start: Value | (() => Value)) {
  const [value, show] = useState(start);
  const held = useRef<Held<Value>>({ value });
  const hold = useCallback((next: Held<Value>) => {
    held.current = next;
    show(() => next.value);
  }, []);
  const undo = useCallback(() => {
    const { without } = held.current;
    if (without) hold({ value: without.value, without });
  }, [hold]);
  const change = useCallback(
    (next: (old: Value) => Value) => {
      const { value: old, without } = held.current;
      if (typing) {
        typing.undo.add(undo);
        hold({ value: next(old), without: without?.run === typing ? without : { run: typing, value: old } });
      } else {
        const running = without && isUnderWay(without.run);
        hold({ value: next(old), without: running ? { ...without, value: next(without.value) } : undefined });
      }
    },
    [hold, undo],
  );
  return { value, current: useCallback(() => held.current.value, []), change };
}
