import { useRef } from 'react';
import { useAsk } from '@/core/api';
import { useLogin } from '@/core/login';
import { toast } from '@/core/ui';
import type { PurchaseDocument, Work } from '@/documents';

/** Puts a chosen supplier on a return; the former one stays until the service has told who receives the goods. */
export function useReturnSupplier({ current, noteHeader }: Work<PurchaseDocument>) {
  const ask = useAsk();
  const workerId = useLogin(({ login }) => login.workerId);
  const newest = useRef(0);
  return async ({ id, name }: { id: number; name?: string }): Promise<void> => {
    const ticket = ++newest.current;
    const { code, msg, item } = await ask('/common/supplier/get/one', { id });
    if (ticket !== newest.current) return;
    if (code !== 0) {
      if (msg) toast.fail(msg);
      return;
    }
    const { contactor = '', phone = '', address = '', workerId: buyer } = item?.supplier ?? {};
    noteHeader({
      merchantId: id,
      merchantName: name,
      merchantWorker: contactor,
      merchantPhone: phone,
      merchantAddress: address,
      companyWorkerId: current().header.companyWorkerId || workerId || buyer,
    });
  };
}
