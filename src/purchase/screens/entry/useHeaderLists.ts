import { useEffect } from 'react';
import { lookup, type PurchaseDocument, useLookups, type Work, warehouseDefault } from '@/documents';

const { workers, warehouses, cashAccounts } = lookup;
const wanted = { workers, warehouses, cashAccounts };

/** The user who writes the document. */
interface Writer {
  workerId?: number;
  realname?: string;
}

/**
 * The lists behind the header of a purchase document, and the warehouse that it begins with. That fills only what nobody
 * has filled, whichever comes first: the list, the stored document or a draft. `opened`: nothing while a stored document
 * is on its way.
 */
export function useHeaderLists(
  { note }: Pick<Work<PurchaseDocument>, 'note'>,
  opened: unknown,
  { workerId }: Writer,
) {
  const lookups = useLookups(wanted);
  const { lists } = lookups;
  useEffect(() => {
    if (!opened) return;
    const warehouse = warehouseDefault(lists.warehouses, workerId);
    note((old) =>
      old.header.warehouseId ? old : { ...old, header: { ...old.header, warehouseId: warehouse?.id } },
    );
  }, [opened, lists.warehouses, workerId, note]);
  return lookups;
}

/** The worker through whose hands the goods of a new document go: its writer, unless another one is named. */
export function useOwnHands(
  { note }: Pick<Work<PurchaseDocument>, 'note'>,
  isNew: boolean,
  { workerId }: Writer,
): void {
  // A client opened right on this screen is still signing in.
  useEffect(() => {
    if (!isNew) return;
    note((old) => ({ ...old, header: { ...old.header, exPersonId: old.header.exPersonId ?? workerId } }));
  }, [isNew, workerId, note]);
}
