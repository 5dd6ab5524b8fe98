import { useEffect } from 'react';
import { useLookups } from '@/core/forms';
import { lookup, useWriter, type Work, warehouseDefault } from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

const { workers, warehouses, cashAccounts } = lookup;
const wanted = { workers, warehouses, cashAccounts };

/**
 * The lists behind the header of a purchase document, and what it has until the user chooses otherwise: a warehouse, and
 * once it is stored a buyer. They fill only what nobody has filled, whichever comes first: the list, the stored document
 * or a draft. `opened`: nothing while a stored document is on its way, and for one that stays as it was stored.
 */
export function useHeaderLists({ note }: Pick<Work<PurchaseDocument>, 'note'>, opened: unknown) {
  const { workerId } = useWriter();
  const lookups = useLookups(wanted);
  const { lists } = lookups;
  useEffect(() => {
    if (!opened) return;
    const warehouse = warehouseDefault(lists.warehouses, workerId);
    note(({ header, ...old }) => ({
      ...old,
      header: {
        ...header,
        warehouseId: header.warehouseId || warehouse?.id,
        companyWorkerId: header.companyWorkerId ?? (old.stored && workerId),
      },
    }));
  }, [opened, lists.warehouses, workerId, note]);
  return lookups;
}
