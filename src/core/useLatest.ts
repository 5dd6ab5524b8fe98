import { type RefObject, useEffect, useRef } from 'react';

/** The value of the latest drawing, for work that outlives the drawing it was started in. */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
