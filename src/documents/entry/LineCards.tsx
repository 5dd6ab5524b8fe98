import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type RefObject, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusInView } from '@/core/ui';

interface Props<Line> {
  lines: readonly Line[];
  keyOf: (line: Line, index: number) => string;
  /** The card of a line; a new function draws all cards in view again. */
  card: (line: Line, index: number) => ReactElement;
  /** What stands above and below the cards and scrolls with them. */
  above?: ReactElement;
  below?: ReactElement;
  empty?: ReactElement;
  /** Index of the line that the list opens at. */
  start?: number;
  view?: RefObject<FlashListRef<Line> | null>;
}

const gap = () => <View style={styles.gap} />;

/** Cards that are typed in, one for each line of a document. Only those in view exist. */
export function LineCards<Line>({ lines, keyOf, card, above, below, empty, start, view }: Props<Line>) {
  const own = useRef<FlashListRef<Line>>(null);
  const list = view ?? own;
  const row = useCallback(({ item, index }: { item: Line; index: number }) => card(item, index), [card]);
  const scrollBy = (distance: number) => {
    const offset = (list.current?.getAbsoluteLastScrollOffset() ?? 0) + distance;
    list.current?.scrollToOffset({ offset: Math.max(0, offset), animated: true });
  };
  return (
    <FocusInView scrollBy={scrollBy} style={styles.lines}>
      <FlashList
        ref={list}
        data={lines}
        initialScrollIndex={start || undefined}
        renderItem={row}
        keyExtractor={keyOf}
        ItemSeparatorComponent={gap}
        ListEmptyComponent={empty}
        ListHeaderComponent={above}
        ListHeaderComponentStyle={above && styles.above}
        ListFooterComponent={below}
        ListFooterComponentStyle={
          below && (above && lines.length === 0 && !empty ? styles.next : styles.below)
        }
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      />
    </FocusInView>
  );
}

const styles = StyleSheet.create({
  lines: { flex: 1 },
  gap: { height: 8 },
  content: { padding: 8 },
  above: { marginBottom: 8, gap: 8 },
  below: { marginTop: 8, gap: 8 },
  // Right after what stands above, which keeps its distance itself.
  next: { gap: 8 },
});
