import { useEffect, useState } from 'react';
import { alertBox, confirm } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { type GoodsLine, removeLine, replaceLine, withoutGifts } from '../rules';
import type { LineActions } from './LineList';
import type { SaleWork } from './useSaleWork';

interface Config {
  work: SaleWork;
  /** Asked before the last sold line goes while there are gifts. */
  lastLineQuestion?: string;
  onEdited: () => void;
  addAfter: (line: GoodsLine) => void;
  openPromotion: (line: GoodsLine) => void;
}

/** What the cards of a document do, the same object from drawing to drawing. */
export function useLineActions(config: Config): LineActions {
  const latest = useLatest(config);

  const [actions] = useState<LineActions>(() => ({
    change: (line) => {
      const { work, onEdited } = latest.current;
      work.change((old) => replaceLine(old, line));
      onEdited();
    },
    remove: async (line) => {
      const { work, lastLineQuestion, onEdited } = latest.current;
      const { sales, gifts, promotionGifts } = work.current();
      const last = sales.length === 1 && sales[0] === line && gifts.length + promotionGifts.length > 0;
      const asks = last && lastLineQuestion;
      if (asks && !(await confirm({ text: asks, danger: true }))) return;
      work.change((old) => removeLine(asks ? withoutGifts(old) : old, line), true);
      onEdited();
    },
    addAfter: (line) => latest.current.addAfter(line),
    openPromotion: (line) => latest.current.openPromotion(line),
  }));
  return actions;
}

/** Gifts go with the last sold line, whichever way it went. */
export function useGiftsFollowSales({ document, change }: SaleWork, onEdited: () => void): void {
  const { sales, gifts, promotionGifts } = document;
  const left = sales.length === 0 && gifts.length + promotionGifts.length > 0;
  const latest = useLatest({ change, onEdited });
  useEffect(() => {
    if (!left) return;
    const clear = () => {
      latest.current.change(withoutGifts);
      latest.current.onEdited();
    };
    alertBox({
      text: '销售产品已清空，已添加的赠品也将清空！',
      buttons: [{ text: '确定', bold: true, onPress: clear }],
    });
  }, [left]);
}
