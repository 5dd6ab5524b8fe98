import { useCallback, useRef, useState } from 'react';
import type { ApiResult } from '../api';
import { useSecondTry } from '../login';
import { useLatest } from '../useLatest';
import { useNewest } from '../useNewest';
import type { RecordsQuery } from './RecordList';

/** What the service adds up for the filters of a list; a refusal leaves the former sums. Give `load` to `onReload`. */
export function useSums<Sums, Query = RecordsQuery>(ask: (query: Query) => Promise<ApiResult<Sums>>) {
  const [sums, setSums] = useState<Sums>();
  const [code, setCode] = useState(0);
  /** The newest question: a second try must not ask an older one that was lost. */
  const asked = useRef<{ query: Query }>(undefined);
  const begin = useNewest();
  const latest = useLatest(ask);
  const load = useCallback(async (query: Query) => {
    const isNewest = begin();
    asked.current = { query };
    const answer = await latest.current(query);
    if (!isNewest()) return;
    setCode(answer.code);
    if (answer.code === 0) setSums(answer.item);
  }, []);
  useSecondTry(code, () => asked.current && void load(asked.current.query));
  return { sums, load };
}
