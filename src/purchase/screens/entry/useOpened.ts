import { useEffect, useLayoutEffect } from 'react';
import type { RecordState } from '@/core/forms';
import { useWriter, type Work } from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

/** Puts a stored document on screen. Without a buyer it takes the signed-in user. */
export function useOpened(
  { value }: RecordState<PurchaseDocument>,
  { change, note }: Pick<Work<PurchaseDocument>, 'change' | 'note'>,
): void {
  const { workerId } = useWriter();
  // Before anything is drawn: the form must not show as loaded and empty.
  useLayoutEffect(() => {
    if (value) change(() => value);
  }, [value, change]);
  useEffect(() => {
    if (!value) return;
    note(({ header, ...old }) => ({
      ...old,
      header: { ...header, companyWorkerId: header.companyWorkerId ?? workerId },
    }));
  }, [value, workerId, note]);
}
