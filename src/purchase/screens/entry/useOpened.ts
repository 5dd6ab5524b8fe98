import { useLayoutEffect } from 'react';
import type { RecordState } from '@/core/forms';
import type { PurchaseDocument, Work } from '@/documents';

/** Puts a stored document on screen before anything is drawn: the form must not show as loaded and empty. */
export function useOpened(
  { value }: RecordState<PurchaseDocument>,
  { change }: Pick<Work<PurchaseDocument>, 'change'>,
  workerId: number | undefined,
): void {
  useLayoutEffect(() => {
    if (!value) return;
    const companyWorkerId = value.header.companyWorkerId ?? workerId;
    change(() => ({ ...value, header: { ...value.header, companyWorkerId } }));
  }, [value, workerId, change]);
}
