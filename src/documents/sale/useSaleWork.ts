import { useCallback, useEffect, useRef } from 'react';
import { alertBox, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useWork, type Work } from '../entry/useWork';
import { settlementMode } from '../rules/amounts/money';
import { emptySale, type SaleDocument } from '../rules/sale/saleDocument';
import { changeSettlement, type SaleTotals } from '../rules/sale/saleFunds';
import { withoutGifts } from '../rules/sale/saleLines';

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

/** Gifts go with the last sold line, whichever way it went. */
export function useGiftsFollowSales({
  document,
  change,
}: Pick<Work<SaleDocument>, 'document' | 'change'>): void {
  const { sales, gifts, promotionGifts, stored } = document;
  const selling = sales.length > 0;
  const left = !selling && gifts.length + promotionGifts.length > 0;
  const latest = useLatest(change);
  const sold = useRef(false);
  // Some documents were stored with gifts alone: they are opened as they are.
  const openedSo = stored?.worth === '';
  useEffect(() => {
    if (selling) sold.current = true;
    if (!left || (openedSo && !sold.current)) return;
    alertBox({
      text: '销售产品已清空，已添加的赠品也将清空！',
      buttons: [{ text: '确定', bold: true, onPress: () => latest.current(withoutGifts) }],
    });
  }, [left, openedSo, selling]);
}
