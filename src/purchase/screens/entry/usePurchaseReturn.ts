import { useAsk } from '@/core/api';
import { useOwnHandler, useStored, useWork, useWriter } from '@/documents';
import { fromStoredReturn } from '../../rules/document/storedPurchase';
import { emptyReturn, returnTotals, withReturnDefaults } from '../../rules/purchaseReturn';
import { openedFrom } from './openedFrom';
import { useHeaderLists } from './useHeaderLists';
import { useReturnSupplier } from './useReturnSupplier';

/** A return to a supplier under work; `id` is 0 for a new one. */
export function usePurchaseReturn(id: number) {
  const isNew = !(id > 0);
  const ask = useAsk();
  const { realname } = useWriter();
  const load = () =>
    openedFrom(ask('/purchase/return/goods/detail', id), (stored) =>
      withReturnDefaults(fromStoredReturn(stored)),
    );
  const work = useWork(emptyReturn, returnTotals);
  const record = useStored(id, load, (stored) => work.change(() => stored));
  const { lists } = useHeaderLists(work, isNew);
  useOwnHandler(work, isNew);
  return {
    work,
    lists,
    /** Of a stored return. */
    record,
    maker: isNew ? realname : work.document.header.createByName,
    ...useReturnSupplier(work),
  };
}
