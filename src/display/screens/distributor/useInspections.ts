import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useGrowingList } from '@/core/lists';
import { trimSpace } from '@/core/numbers';
import type { DistributorInspection } from '../../rules/distributor/application';

/** An application with the displays that were photographed for it, of one round or all. */
export function useInspections({ id, displayId }: { id: number; displayId?: number }) {
  const record = useRecord(() => apiRequest('/display/apply/distributor/detail', { id }), id);
  const [round, setRound] = useState<number>();
  const list = useGrowingList<DistributorInspection, { round?: number }>({
    load: ({ text, size, filters }) =>
      apiRequest('/display/apply/distributor/inspect/detail', {
        checkIndex: filters.round ?? '',
        currentPage: 1,
        displayApplyId: id,
        displayId,
        keyword: trimSpace(text),
        pageSize: size,
      }),
    filters: { round },
    start: 100,
    step: 30,
    growOn: 'pull',
    growWhile: 'always',
    search: { on: 'key', size: 'keep' },
    refused: { show: 'alert' },
  });
  return { record, list, round, setRound };
}
