import { useCallback, useEffect, useRef, useState } from 'react';
import { toast } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import {
  type EditedGoods,
  type GoodsSelection,
  goodsSelection,
  noSelection,
  type SelectionRules,
  type SelectionStep,
} from '../rules/selection/goodsSelection';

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
  /** What stands in the quantity pop-up now: only its prices may change under its user. */
  const typed = useRef<EditedGoods>(undefined);
  const page = useRef(lines);
  useEffect(() => {
    const before = page.current;
    page.current = lines;
    if (before !== lines && before.length > 0)
      step({ type: 'reprice', before, after: lines, typed: typed.current });
  }, [lines, step]);
  return { selection, step, typed };
}
