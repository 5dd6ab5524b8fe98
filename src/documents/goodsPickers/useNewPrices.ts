import { useEffect, useRef } from 'react';
import { useLatest } from '@/core/useLatest';
import type { GoodsLine } from '../rules/lines/goodsLine';

/** The prices of a new customer can reach the lines of the page while goods are being chosen for it. */
export function useNewPrices(
  lines: readonly GoodsLine[],
  follow: (before: readonly GoodsLine[], after: readonly GoodsLine[]) => void,
): void {
  const latest = useLatest(follow);
  const page = useRef(lines);
  useEffect(() => {
    const before = page.current;
    page.current = lines;
    if (before !== lines && before.length > 0) latest.current(before, lines);
  }, [lines]);
}
