import { FlashList } from '@shopify/flash-list';
import { memo, type ReactElement, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyView, FocusInView } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { GoodsLine, WrongLines } from '../rules';
import type { GoodsCardProps, GoodsList, LineActions } from './goodsList';
import type { AddGoods } from './useAddGoods';

interface Props<Line extends GoodsLine> {
  list: Pick<GoodsList<Line>, 'lines' | 'given' | 'replace' | 'remove' | 'Card' | 'colorOf' | 'openLabel'>;
  adding: Pick<AddGoods<Line>, 'pick' | 'view'>;
  /** A tap on a line; picks goods that go after it unless given. */
  onAdd?: (after: Line) => void;
  /** Said while there are no lines. */
  empty: string;
  /** What is wrong with lines that stopped a save. */
  wrong?: WrongLines;
  /** On screens of one page: what stands above and below the lines and scrolls with them. */
  above?: ReactElement;
  below?: ReactElement;
  /** Index of the line that the list opens at. */
  startAt?: () => number;
}

const gap = () => <View style={styles.gap} />;

/** Gifts of promotions have no key of their own. */
const keyOf = (line: GoodsLine, index: number) => line.key ?? `given-${index}`;

/** The lines of a document, one card for each. Only the cards in view exist. */
export function GoodsLines<Line extends GoodsLine>(props: Props<Line>) {
  const { list, adding, empty, wrong, above, below, startAt = () => 0 } = props;
  const { Card, lines, given, colorOf } = list;
  const [start] = useState(startAt);
  const latest = useLatest(props);
  const [actions] = useState<LineActions<Line>>(() => ({
    change: (line) => latest.current.list.replace(line),
    remove: (line) => latest.current.list.remove(line),
    addAfter: (line) => (latest.current.onAdd ?? latest.current.adding.pick)(line),
    openLabel: (line) => latest.current.list.openLabel?.(line),
  }));
  const Row = useMemo(() => memo(Card) as unknown as (props: GoodsCardProps<Line>) => ReactElement, [Card]);
  const row = useCallback(
    ({ item, index }: { item: Line; index: number }) => (
      <Row
        line={item}
        index={index}
        actions={actions}
        wrong={wrong?.get(item)}
        backgroundColor={colorOf?.(item)}
      />
    ),
    [Row, actions, wrong, colorOf],
  );
  const rows = useMemo(() => (given ? [...given, ...lines] : lines), [given, lines]);
  const alone = !above && !below;
  const nothing = <EmptyView title={empty} between={!alone} />;
  if (rows.length === 0 && alone) return nothing;
  const scrollBy = (distance: number) => {
    const view = adding.view.current;
    const offset = (view?.getAbsoluteLastScrollOffset() ?? 0) + distance;
    view?.scrollToOffset({ offset: Math.max(0, offset), animated: true });
  };
  return (
    <FocusInView scrollBy={scrollBy} style={styles.lines}>
      <FlashList
        ref={adding.view}
        data={rows}
        initialScrollIndex={start || undefined}
        renderItem={row}
        keyExtractor={keyOf}
        ItemSeparatorComponent={gap}
        ListEmptyComponent={nothing}
        ListHeaderComponent={above}
        ListHeaderComponentStyle={above && styles.above}
        ListFooterComponent={below}
        ListFooterComponentStyle={below && styles.below}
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
});
