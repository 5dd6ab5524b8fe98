import { useTypedState } from './useTypedState';

/**
 * State that is made from a source, and made anew when another source comes. A function is given the state as it is by
 * then.
 */
export function useMadeFrom<Source, Value>(
  source: Source,
  make: (source: Source) => Value,
): [Value, (value: Value | ((now: Value) => Value)) => void] {
  const { value: held, change } = useTypedState(() => ({ source, value: make(source) }));
  const now = held.source === source ? held : { source, value: make(source) };
  if (now !== held) change(() => now);
  return [
    now.value,
    (next) => change((old) => ({ source, value: next instanceof Function ? next(old.value) : next })),
  ];
}
