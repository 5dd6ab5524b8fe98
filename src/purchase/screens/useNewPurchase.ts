import { useEffect } from 'react';
import { useAsk } from '@/core/api';
import { useLogin } from '@/core/login';
import {
  changePurchaseSettlement,
  emptyPurchase,
  lookup,
  purchaseTotals,
  settlementMode,
  useLookups,
  useWork,
  warehouseDefault,
} from '@/documents';

/** A new order with what its opening and its supplier bring. */
export function useNewPurchase() {
  const ask = useAsk();
  const user = useLogin(({ login }) => login);
  const work = useWork(emptyPurchase, purchaseTotals);
  const { change, note, noteHeader, document } = work;
  const lookups = useLookups(lookup, {
    warehouses: (list) => noteHeader({ warehouseId: warehouseDefault(list, user.workerId)?.id }),
    cashAccounts: ([first]) =>
      note((old) => ({ ...old, accounts: old.accounts.map((row) => ({ ...row, accountId: first?.id })) })),
  });

  const { merchantId } = document.header;
  useEffect(() => {
    if (!merchantId) return;
    let wanted = true;
    void ask('/purchase/orient/goods', { supplierId: merchantId }).then(({ code, item }) => {
      if (wanted && code === 0) change((old) => ({ ...old, prepayments: item ?? [] }));
    });
    void ask('/common/supplier/get/one', { id: merchantId }).then(({ code, item }) => {
      if (!wanted || code !== 0) return;
      const { supplier = {}, supplierAccount = { money: 0 } } = item ?? {};
      change((old) => ({
        ...changePurchaseSettlement(old, supplier.settlement || settlementMode.onDelivery),
        account: supplierAccount,
        header: {
          ...old.header,
          companyWorkerId: old.header.companyWorkerId ?? supplier.workerId ?? user.workerId,
          companyWorker: old.header.companyWorker ?? supplier.worker ?? user.realname,
        },
      }));
    });
    return () => {
      wanted = false;
    };
  }, [merchantId, ask, change, user]);
  return { work, lookups, maker: user.realname };
}
