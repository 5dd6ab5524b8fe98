import { useLayoutEffect } from 'react';
import type { ApiResult } from '@/core/api';
import { type RecordState, useRecord } from '@/core/forms';
import { useLatest } from '@/core/useLatest';

/**
 * The stored document that an entry changes; a new one, whose `id` is 0, has none. `open` puts it on screen each time it
 * has loaded.
 */
export function useStored<Stored>(
  id: number,
  load: (id: number) => Promise<ApiResult<Stored>>,
  open: (stored: Stored) => void,
): RecordState<Stored> | undefined {
  const record = useRecord(() => load(id), id, id > 0);
  const stored = record.value;
  const latest = useLatest(open);
  // Before anything is drawn: the form must not show as loaded and empty.
  useLayoutEffect(() => {
    if (stored !== undefined) latest.current(stored);
  }, [stored]);
  return id > 0 ? record : undefined;
}
