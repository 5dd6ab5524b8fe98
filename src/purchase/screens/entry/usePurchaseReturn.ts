import { useAsk } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useOwnHandler, useWork, useWriter } from '@/documents';
import { fromStoredReturn } from '../../rules/document/storedPurchase';
import { emptyReturn, returnTotals, withReturnDefaults } from '../../rules/purchaseReturn';
import { openedFrom } from './openedFrom';
import { useHeaderLists } from './useHeaderLists';
import { useOpened } from './useOpened';
import { useReturnSupplier } from './useReturnSupplier';

/** A return to a supplier under work; `id` is 0 for a new one. */
export function usePurchaseReturn(id: number) {
  const isNew = !(id > 0);
  const ask = useAsk();
  const user = useWriter();
  const load = () =>
    openedFrom(ask('/purchase/return/goods/detail', id), (stored) =>
      withReturnDefaults(fromStoredReturn(stored)),
    );
  const record = useRecord(load, id, !isNew);
  const work = useWork(emptyReturn, returnTotals);
  useOpened(record, work);
  const { lists } = useHeaderLists(work, isNew, user);
  useOwnHandler(work, isNew, user);
  return {
    work,
    lists,
    /** Of a stored return. */
    record: isNew ? undefined : record,
    maker: isNew ? user.realname : work.document.header.createByName,
    ...useReturnSupplier(work),
  };
}
