import { lxkd_cgdStorageName } from '@/core/constants';
import { type AccountRow, useWaiting } from '@/documents';
import { changesOf } from '@/offline_store';
import {
  fromDraft,
  fromStoredOrder,
  offerOrder,
  orderDraft,
  type PurchaseDocument,
  type PurchaseDraft,
  type usePurchase,
} from '@/purchase';
import { loadPurchaseOrder } from '../loadOrder';

type PurchaseWork = ReturnType<typeof usePurchase>['work'];

/** Here the cash that was paid and the receiver are kept as well: nobody should have to notice that they are gone. */
interface WaitingDraft extends PurchaseDraft {
  AL?: AccountRow[];
  /** The receiver. */
  EP?: Pick<PurchaseDocument['header'], 'exPersonId' | 'exPerson'>;
}

function waitingDraft(order: PurchaseDocument): WaitingDraft | undefined {
  const draft = orderDraft(order);
  const { exPersonId, exPerson } = order.header;
  return draft && { ...draft, AL: order.accounts, EP: { exPersonId, exPerson } };
}

function fromWaitingDraft({ AL, EP, ...draft }: WaitingDraft, before: PurchaseDocument): PurchaseDocument {
  const order = fromDraft(draft, before);
  return { ...order, header: { ...order.header, ...EP }, accounts: AL ?? order.accounts };
}

/** A new purchase order, or with an id one that waits for its upload, kept through a killed client. */
export function useWaitingOrder(work: PurchaseWork, id: number | undefined) {
  const { current, change } = work;
  const { draft, record, byUser } = useWaiting({
    id,
    load: () => loadPurchaseOrder(id ?? 0),
    open: (stored, changes: WaitingDraft | undefined) => {
      const order = fromStoredOrder(stored);
      change(() => (changes ? fromWaitingDraft(changes, order) : order));
    },
    key: id ? changesOf.purchase(id) : lxkd_cgdStorageName,
    offered: offerOrder,
    read: (kept) => change((old) => fromWaitingDraft(kept, old)),
    write: () => waitingDraft(current()),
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
