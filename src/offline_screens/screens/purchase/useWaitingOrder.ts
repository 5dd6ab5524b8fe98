import { useLayoutEffect, useRef } from 'react';
import { lxkd_cgbjdStorageName, lxkd_cgdStorageName } from '@/core/constants';
import { useDraft, useRecord } from '@/core/forms';
import {
  fromDraft,
  fromStoredOrder,
  offerOrder,
  orderDraft,
  type PurchaseDraft,
  type usePurchase,
} from '@/purchase';
import { loadOrder } from './storedOrder';

type PurchaseWork = ReturnType<typeof usePurchase>['work'];

/**
 * Keeps an order through a killed client. With an id it changes one that waits for its upload: the question about its
 * draft comes first, then the order, then what the draft has changed of it.
 */
export function useWaitingOrder(work: PurchaseWork, id: number | undefined) {
  const { current, change } = work;
  const changes = useRef<PurchaseDraft>(undefined);
  const changed = useRef(false);
  const draft = useDraft<PurchaseDraft>({
    key: id ? lxkd_cgbjdStorageName : lxkd_cgdStorageName,
    // A draft goes on with its own order only.
    offered: (kept) => (id && id !== kept.B?.id ? undefined : offerOrder(kept)),
    read: (kept) => {
      if (id) changes.current = kept;
      else change((old) => fromDraft(kept, old));
    },
    write: () => (id && !changed.current ? undefined : orderDraft(current())),
  });
  const record = useRecord(() => loadOrder(id ?? 0), id, draft.settled && id !== undefined);
  const stored = record.value;
  // Before anything is drawn: the order must not show as loaded and empty.
  useLayoutEffect(() => {
    if (!stored) return;
    const order = fromStoredOrder(stored);
    const kept = changes.current;
    changed.current = kept !== undefined;
    change(() => (kept ? fromDraft(kept, order) : order));
  }, [stored, change]);

  const byUser =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      changed.current = true;
      act(...args);
    };
  return {
    draft,
    record: id ? record : undefined,
    /** For all that the user changes. */
    work: {
      ...work,
      change: byUser(work.change),
      note: byUser(work.note),
      noteHeader: byUser(work.noteHeader),
      chooseSupplier: byUser(work.chooseSupplier),
      chooseSettlement: byUser(work.chooseSettlement),
    },
  };
}
