import { lxkd_cgbjdStorageName, lxkd_cgdStorageName } from '@/core/constants';
import { useWaiting } from '@/documents';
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

/** A new purchase order, or with an id one that waits for its upload, kept through a killed client. */
export function useWaitingOrder(work: PurchaseWork, id: number | undefined) {
  const { current, change } = work;
  const { draft, record, byUser } = useWaiting({
    id,
    load: () => loadOrder(id ?? 0),
    open: (stored, changes: PurchaseDraft | undefined) => {
      const order = fromStoredOrder(stored);
      change(() => (changes ? fromDraft(changes, order) : order));
    },
    key: id ? lxkd_cgbjdStorageName : lxkd_cgdStorageName,
    offered: offerOrder,
    read: (kept) => change((old) => fromDraft(kept, old)),
    write: () => orderDraft(current()),
  });
  return {
    draft,
    record,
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
