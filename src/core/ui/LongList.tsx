import { FlashList, type FlashListProps, type FlashListRef, useFlashListContext } from '@shopify/flash-list';
import type { ComponentProps, Ref } from 'react';
import { View } from 'react-native';

/**
 * The size of a row is told after it was drawn. By then the list may have become shorter, and fails for a row that it does
 * not know any more: on a phone that ends the client.
 */
function Slot(slot: ComponentProps<typeof View> & { index: number }) {
  const list = useFlashListContext();
  return (
    <View
      {...slot}
      onLayout={(event) => {
        if (list?.getRef()?.getLayout(slot.index)) slot.onLayout?.(event);
      }}
    />
  );
}

/** Draws only the rows that are in view. */
export function LongList<Row>({
  initialScrollIndex: first,
  ...list
}: FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> }) {
  // A list that became shorter before it was filled opens at its end.
  const start = first && Math.min(first, (list.data?.length ?? 0) - 1);
  return (
    <FlashList
      CellRendererComponent={Slot}
      // Rows kept for later use may have left with a search, and fail when they are drawn.
      maxItemsInRecyclePool={0}
      {...list}
      initialScrollIndex={start}
    />
  );
}
