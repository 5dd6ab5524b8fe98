import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useRef, useState } from 'react';
import { getGoodsKey } from '@/core/keys';
import { toast } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';

/** How goods are being added to a list now, shared by the list, its buttons and its sheets. */
export interface AddGoods<Line extends GoodsLine> {
  by?: 'picker' | 'scanner';
  /** New goods go after the lines of this goods key. */
  addKey: string;
  pick: (after?: Line) => void;
  scan: () => void;
  stop: () => void;
  view: RefObject<FlashListRef<Line> | null>;
}

/**
 * Names what the document must have before goods can be added to it, or nothing. A notice reminds of the next step and
 * does not look like a failure.
 */
export type MissingFor = (by: 'picker' | 'scanner') => string | { notice: string } | undefined;

export function useAddGoods<Line extends GoodsLine>(missing: MissingFor): AddGoods<Line> {
  const [{ by, addKey }, set] = useState<Pick<AddGoods<Line>, 'by' | 'addKey'>>({ addKey: '' });
  const view = useRef<FlashListRef<Line>>(null);
  const start = (way: 'picker' | 'scanner', after = '') => {
    const problem = missing(way);
    if (typeof problem === 'object') toast.info(problem.notice, 1000);
    else if (problem) toast.fail(problem, 1000);
    else set({ by: way, addKey: after });
  };
  return {
    by,
    addKey,
    pick: (after) => start('picker', after && getGoodsKey(after)),
    scan: () => start('scanner'),
    stop: () => set({ addKey: '' }),
    view,
  };
}
