import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useCallback, useRef } from 'react';

/**
 * Browsers take all room from a list while another screen covers it, and its place with it. The place can be taken up
 * again only once the rows are laid out. Give the answer to the list's `onContentSizeChange`.
 */
export function useHeldPlace<Row>(view: RefObject<FlashListRef<Row> | null>) {
  /** Counted from the first row: the room above it is gone as well. */
  const held = useRef(0);
  return useCallback(
    (width: number, height: number) => {
      const list = view.current;
      if (!list) return;
      if (width === 0) held.current = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset();
      else if (held.current > 0 && height > held.current) {
        list.scrollToOffset({ offset: held.current, animated: false, skipFirstItemOffset: false });
        held.current = 0;
      }
    },
    [view],
  );
}
