import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';

/** The list's view; another search or filter starts at the top of its rows. */
export function useTop<Row>(question: string): RefObject<FlashListRef<Row> | null> {
  const view = useRef<FlashListRef<Row>>(null);
  const shown = useRef(question);
  useEffect(() => {
    if (shown.current === question) return;
    shown.current = question;
    view.current?.scrollToOffset({ offset: 0, animated: false });
  }, [question]);
  return view;
}
