import { useState } from 'react';

/** State that is made from a source, and made anew when another source comes. */
export function useMadeFrom<Source, Value>(
  source: Source,
  make: (source: Source) => Value,
): [Value, (value: Value) => void] {
  const [held, setHeld] = useState(() => ({ source, value: make(source) }));
  const now = held.source === source ? held : { source, value: make(source) };
  if (now !== held) setHeld(now);
  return [now.value, (value) => setHeld({ source, value })];
}
