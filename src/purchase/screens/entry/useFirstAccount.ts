import { useEffect } from 'react';
import type { AccountRow, CashAccount, Work } from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

/** A new order is paid from the company's first cash account, unless another one is named. */
export function useFirstAccount(
  { note }: Pick<Work<PurchaseDocument>, 'note'>,
  [first]: readonly CashAccount[],
  isNew = true,
): void {
  useEffect(() => {
    if (!isNew) return;
    const fill = (row: AccountRow) => (row.accountId ? row : { ...row, accountId: first?.id });
    note((old) => ({ ...old, accounts: [...old.accounts.slice(0, 1).map(fill), ...old.accounts.slice(1)] }));
  }, [first, note, isNew]);
}
