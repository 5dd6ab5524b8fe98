import type { FlashListRef } from '@shopify/flash-list';
import {
  Fragment,
  type ReactElement,
  type RefObject,
  useCallback,
  useContext,
  useDeferredValue,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusInView, LongList } from '@/core/ui';
import { type BringIntoView, PageScroll } from '@/core/ui/pageScroll';
import { inPlace } from './tabOrder';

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

/**
 * The list draws other lines in the cells that scroll away. A card that was typed in is not reused: its field would keep
 * the keyboard, and the next digit would go into another line. Nor does a card come into view for what it has more than the
 * one before it: the list would run away from the finger.
 */
function ReusedCell({ line, children }: { line: string; children: ReactElement }) {
  const [typed, setTyped] = useState<{ line?: string; card: number }>({ card: 0 });
  const card = typed.line === undefined || typed.line === line ? typed.card : typed.card + 1;
  const bringIntoView = useContext(PageScroll);
  const drawn = useRef<string>(undefined);
  const bringDrawn = useCallback<BringIntoView>(
    (...part) => {
      if (drawn.current === line) bringIntoView(...part);
    },
    [bringIntoView, line],
  );
  // Runs after the effects of the card.
  useEffect(() => {
    drawn.current = line;
  }, [line]);
  return (
    <View testID={inPlace} onFocus={() => setTyped({ line, card })}>
      <PageScroll value={bringDrawn}>
        <Fragment key={card}>{children}</Fragment>
      </PageScroll>
    </View>
  );
}

const none: never[] = [];
const gap = () => <View style={styles.gap} />;

/** Cards that are typed in, one for each line of a document. Only those in view exist. */
export function LineCards<Line>({ lines, keyOf, card, above, below, empty, start, view }: Props<Line>) {
  const own = useRef<FlashListRef<Line>>(null);
  const list = view ?? own;
  // What stands above is drawn and measured first.
  const begun = useDeferredValue(true, false);
  const row = useCallback(
    ({ item, index }: { item: Line; index: number }) => (
      <ReusedCell line={keyOf(item, index)}>{card(item, index)}</ReusedCell>
    ),
    [card, keyOf],
  );
  const scrollBy = (distance: number) => {
    const offset = (list.current?.getAbsoluteLastScrollOffset() ?? 0) + distance;
    list.current?.scrollToOffset({ offset: Math.max(0, offset), animated: true });
  };
  return (
    <FocusInView scrollBy={scrollBy} style={styles.lines}>
      <LongList
        ref={list}
        data={begun ? lines : none}
        initialScrollIndex={start || undefined}
        // The keyboard covers the card that it comes up for: one that far below has to stay, or its field loses the focus.
        drawDistance={600}
        renderItem={row}
        // The list draws no card anew for its place alone, and the cards tell it.
        extraData={lines.length}
        keyExtractor={keyOf}
        ItemSeparatorComponent={gap}
        ListEmptyComponent={begun ? empty : undefined}
        ListHeaderComponent={above}
        ListHeaderComponentStyle={above && styles.above}
        ListFooterComponent={begun ? below : undefined}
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
