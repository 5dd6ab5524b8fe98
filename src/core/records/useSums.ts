import { useCallback, useRef, useState } from 'react';
import type { ApiResult } from '../api';
import { useLatest } from '../useLatest';
import type { RecordsQuery } from './RecordList';

/** What the service adds up for the filters of a list; a refusal leaves the former sums. Give `load` to `onReload`. */
export function useSums<Sums, Query = RecordsQuery>(ask: (query: Query) => Promise<ApiResult<Sums>>) {
  const [sums, setSums] = useState<Sums>();
  const newest = useRef(0);
  const latest = useLatest(ask);
  const load = useCallback(async (query: Query) => {
    const ticket = ++newest.current;
    const { code, item } = await latest.current(query);
    if (code === 0 && ticket === newest.current) setSums(item);
  }, []);
  return { sums, load };
}
