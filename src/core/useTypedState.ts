import { useCallback, useRef } from 'react';
import { useCurrent } from './useCurrent';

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

/** State that fields write into. A barcode typed into one of them leaves no trace; what else has changed meanwhile stays. */
export function useTypedState<Value>(start: Value | (() => Value)) {
  const { value, current, change: hold } = useCurrent(start);
  /** What it would be without the keys of this run. */
  const spared = useRef<{ run?: KeyRun; value: Value }>({ value });
  const undo = useCallback(() => hold(() => spared.current.value), []);
  const change = useCallback(
    (next: (old: Value) => Value) => {
      const { run, value: without } = spared.current;
      if (typing) {
        typing.undo.add(undo);
        if (run !== typing) spared.current = { run: typing, value: current() };
      } else if (run && isUnderWay(run)) spared.current = { run, value: next(without) };
      hold(next);
    },
    [undo],
  );
  return { value, current, change };
}
