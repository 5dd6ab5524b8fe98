import { useState } from 'react';
import { type ApiResult, answerCodes } from '@/core/api';
import { type RefreshName, useRefresh } from '@/core/refresh';
import { useAnswer } from '@/core/useAnswer';

/** The customer whose visit is in progress, whoever keeps the visits. Asks again after each of the events. */
export function useVisitedCustomer(
  ask: () => Promise<ApiResult<{ customerId?: number | null }>>,
  events: readonly RefreshName[],
): { visited?: number; look: () => void } {
  const [visited, setVisited] = useState<number>();
  const look = useAnswer(true, {
    ask,
    take: ({ code, item }) => {
      // Without an answer nothing is known to have changed.
      if (code !== answerCodes.notReached) setVisited((code === 0 && item?.customerId) || undefined);
    },
  });
  useRefresh(events, look);
  return { visited, look };
}
