import { useCallback } from 'react';
import { toast } from '@/core/ui';
import { useWork, type Work } from '../entry/useWork';
import { settlementMode } from '../rules/amounts/moneyTypes';
import { emptySale } from '../rules/sale/emptySale';
import type { SaleDocument } from '../rules/sale/saleDocument';
import { changeSettlement, type SaleTotals } from '../rules/sale/saleFunds';

export interface SaleWork extends Work<SaleDocument> {
  /** Sets how the document is paid, after `next` where the customer brought more along. */
  settle: (settlement: number, next?: (old: SaleDocument) => SaleDocument) => void;
}

export function useSaleWork(totals: SaleTotals): SaleWork {
  const work = useWork(emptySale, totals.total);
  const { current, note } = work;
  const settle: SaleWork['settle'] = useCallback(
    (settlement, next = (old) => old) => {
      if (settlement === settlementMode.prepaid && current().returns.length > 0) {
        toast.fail('先款后货不允许添加退货，已添加的退货已被清空！', 1000);
      }
      note((old) => changeSettlement(next(old), settlement, totals));
    },
    [current, note, totals],
  );
  return { ...work, settle };
}
