import { useEffect, useRef } from 'react';
import { alertBox } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { Work } from '../entry/useWork';
import { withoutGifts } from '../rules/sale/lineChanges';
import type { SaleDocument } from '../rules/sale/saleDocument';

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
