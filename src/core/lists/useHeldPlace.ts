import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useCallback, useRef } from 'react';

/**
 * Browsers take all room from a list while another screen covers it, and its place with it. The place can be taken up
 * again only once the rows are laid out.
 */
export function useHeldPlace<Row>(view: RefObject<FlashListRef<Row> | null>) {
  const held = useRef(0);
  return useCallback(
    (width: number, height: number) => {
      if (width === 0) held.current = view.current?.getAbsoluteLastScrollOffset() ?? 0;
      else if (held.current > 0 && height > held.current) {
        view.current?.scrollToOffset({ offset: held.current, animated: false, skipFirstItemOffset: false });
        held.current = 0;
      }
    },
    [view],
  );
}
