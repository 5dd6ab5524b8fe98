import { useEffect } from 'react';
import { lookup, useLookups, type Work, warehouseDefault } from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

const { workers, warehouses, cashAccounts } = lookup;
const wanted = { workers, warehouses, cashAccounts };

/**
 * The lists behind the header of a purchase document, and the warehouse that it begins with. That fills only what nobody
 * has filled, whichever comes first: the list, the stored document or a draft. `opened`: nothing while a stored document
 * is on its way.
 */
export function useHeaderLists(
  { note }: Pick<Work<PurchaseDocument>, 'note'>,
  opened: unknown,
  { workerId }: { workerId?: number },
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
