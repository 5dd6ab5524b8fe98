import { useTypedState } from './useTypedState';

/** State that is made from a source, and made anew when another source comes. */
export function useMadeFrom<Source, Value>(
  source: Source,
  make: (source: Source) => Value,
): [Value, (value: Value) => void] {
  const { value: held, change } = useTypedState(() => ({ source, value: make(source) }));
  const now = held.source === source ? held : { source, value: make(source) };
  if (now !== held) change(() => now);
  return [now.value, (value) => change(() => ({ source, value }))];
}
