import { useRef } from 'react';
import { useAsk } from '@/core/api';
import { notLoaded } from '@/core/problem';
import { toast } from '@/core/ui';
import { useWriter, type Work } from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import { supplierChosen } from '../../rules/document/supplierChosen';

/**
 * Puts a chosen supplier on a return; the former one stays until the service has told who receives the goods. Until then
 * the return can't be saved: it would go to him.
 */
export function useReturnSupplier({ current, note, noteHeader }: Work<PurchaseDocument>) {
  const ask = useAsk();
  const { workerId } = useWriter();
  const awaited = useRef<number>(undefined);
  const takeSupplier = async ({ id, name }: { id: number; name?: string }): Promise<void> => {
    awaited.current = id;
    const before = current().header;
    const { code, msg, item } = await ask('/common/supplier/get/one', { id });
    if (awaited.current !== id) return;
    awaited.current = undefined;
    if (code !== 0) {
      if (msg) toast.fail(msg);
      return;
    }
    const { contactor = '', phone = '', address = '', workerId: buyer } = item?.supplier ?? {};
    const { merchantWorker, merchantPhone, merchantAddress, companyWorkerId } = current().header;
    // The user may have been faster than the answer: what he typed meanwhile stands.
    note((old) => supplierChosen(old, { id, name }));
    noteHeader({
      merchantWorker: merchantWorker === before.merchantWorker ? contactor : merchantWorker,
      merchantPhone: merchantPhone === before.merchantPhone ? phone : merchantPhone,
      merchantAddress: merchantAddress === before.merchantAddress ? address : merchantAddress,
      companyWorkerId: companyWorkerId || workerId || buyer,
    });
  };
  return { takeSupplier, check: () => (awaited.current ? notLoaded : undefined) };
}
