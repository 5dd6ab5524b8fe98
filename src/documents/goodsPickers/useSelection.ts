import { useCallback, useRef, useState } from 'react';
import { toast } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import {
  type GoodsSelection,
  goodsSelection,
  noSelection,
  type SelectionRules,
  type SelectionStep,
} from '../rules/selection/goodsSelection';
import { useNewPrices } from './useNewPrices';

const noticeMs = { fail: 1000, info: 500 };

/** The chosen goods of one opening of a picker. */
export function useSelection(rules: SelectionRules, lines: readonly GoodsLine[], addKey?: string) {
  const [selection, setSelection] = useState(() =>
    goodsSelection(noSelection, { type: 'start', lines }, rules),
  );
  const latest = useRef(selection);
  const step = useCallback(
    (next: SelectionStep): GoodsSelection => {
      const now = goodsSelection(latest.current, next, rules, addKey);
      latest.current = now;
      setSelection(now);
      if (now.notice) toast[now.notice.kind](now.notice.text, noticeMs[now.notice.kind]);
      return now;
    },
    [rules, addKey],
  );
  useNewPrices(lines, (before, after) => void step({ type: 'reprice', before, after }));
  return { selection, step };
}
