import { useEffect } from 'react';
import { type ApiResult, untilReached } from '@/core/api';
import { type RecordState, useRecord } from '@/core/forms';
import { toast } from '@/core/ui';

/** What belongs to the chosen partner: empty until it is there, never that of the partner before. */
export function usePartnerRecord<Value>(
  partnerId = 0,
  load: (partnerId: number) => Promise<ApiResult<Value>>,
): RecordState<Value> {
  const ask = (wanted: () => boolean) =>
    untilReached(
      () => load(partnerId),
      wanted,
      (words = '') => toast.fail(words),
    );
  const record = useRecord(ask, partnerId, partnerId > 0);
  const { state, msg } = record;
  useEffect(() => {
    if (state === 'refused') toast.fail(msg);
  }, [state, msg]);
  return record;
}
