import { useCallback, useState } from 'react';
import type { ApiResult } from '../api';
import { useSecondTry } from '../login';
import { useLatest } from '../useLatest';
import { useNewest } from '../useNewest';
import type { RecordsQuery } from './RecordList';

/** What the service adds up for the filters of a list; a refusal leaves the former sums. Give `load` to `onReload`. */
export function useSums<Sums, Query = RecordsQuery>(ask: (query: Query) => Promise<ApiResult<Sums>>) {
  const [sums, setSums] = useState<Sums>();
  const [missed, setMissed] = useState<{ code: number; query: Query }>();
  const begin = useNewest();
  const latest = useLatest(ask);
  const load = useCallback(async (query: Query) => {
    const isNewest = begin();
    const { code, item } = await latest.current(query);
    if (!isNewest()) return;
    setMissed(code === 0 ? undefined : { code, query });
    if (code === 0) setSums(item);
  }, []);
  useSecondTry(missed?.code ?? 0, () => missed && void load(missed.query));
  return { sums, load };
}
