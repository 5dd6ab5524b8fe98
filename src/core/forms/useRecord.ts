import { useCallback, useEffect, useRef, useState } from 'react';
import type { ApiResult } from '../api/contract';

export interface RecordState<Value> {
  state: 'loading' | 'ready' | 'refused';
  value: Value | undefined;
  /** The service's words when it refused. */
  msg: string;
  retry: () => void;
}

/**
 * The stored record that a screen shows or changes. A form hands it to `useSubmit`, which sends nothing while the
 * record is not there: an empty form must never be saved over a stored record.
 */
export function useRecord<Value>(load: () => Promise<ApiResult<Value>>): RecordState<Value> {
  const [shown, setShown] = useState<Omit<RecordState<Value>, 'retry'>>({
    state: 'loading',
    value: undefined,
    msg: '',
  });
  const latest = useRef(load);
  useEffect(() => {
    latest.current = load;
  });
  const newest = useRef(0);

  const retry = useCallback(async () => {
    const ticket = ++newest.current;
    setShown((old) => ({ ...old, state: old.value === undefined ? 'loading' : old.state }));
    const { code, item, msg } = await latest.current();
    if (ticket !== newest.current) return;
    // A reload that fails leaves what is on screen; only a first load can leave the form without its record.
    setShown((old) => {
      if (code === 0) return { state: 'ready', value: item, msg: '' };
      return { ...old, state: old.value === undefined ? 'refused' : 'ready', msg: msg ?? '' };
    });
  }, []);

  useEffect(() => {
    void retry();
    return () => {
      newest.current += 1;
    };
  }, [retry]);

  return { ...shown, retry };
}
