import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, answerCodes, untilReached } from '@/core/api';
import { type RefreshName, useRefresh } from '@/core/login';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';

/** The customer whose visit is in progress, whoever keeps the visits. Asks again after each of the events. */
export function useVisitedCustomer(
  ask: () => Promise<ApiResult<{ customerId?: number | null }>>,
  events: readonly RefreshName[],
): { visited?: number; look: () => void } {
  const [visited, setVisited] = useState<number>();
  const latest = useLatest(ask);
  const begin = useNewest();
  const look = useCallback(async () => {
    const isNewest = begin();
    const { code, item } = await untilReached(() => latest.current(), isNewest);
    // Without an answer nothing is known to have changed.
    if (isNewest() && code !== answerCodes.notReached)
      setVisited((code === 0 && item?.customerId) || undefined);
  }, []);
  useEffect(() => {
    void look();
  }, [look]);
  useRefresh(events, look);
  return { visited, look };
}
