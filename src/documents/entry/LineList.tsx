import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { memo, type RefObject, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeldPlace } from '@/core/lists';
import { EmptyView } from '@/core/ui';
import { SalesLineCard } from '../lineCards/SalesLineCard';
import type { GoodsLine } from '../rules/lines/goodsLine';

/** What the cards do. Keep the object the same from drawing to drawing: a new one draws every card again. */
export interface LineActions {
  change: (line: GoodsLine) => void;
  remove: (line: GoodsLine) => void;
  /** Opens the goods picker for new goods after this line. */
  addAfter: (line: GoodsLine) => void;
  /** A tap on the line's promotion. */
  openPromotion: (line: GoodsLine) => void;
}

interface LineProps {
  line: GoodsLine;
  index: number;
  actions: LineActions;
}

const Line = memo(function Line({ line, index, actions }: LineProps) {
  return (
    <SalesLineCard
      data={line}
      index={index}
      hasNameNote
      onChange={actions.change}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
      onNameNote={actions.openPromotion}
    />
  );
});

interface LineListProps {
  lines: readonly GoodsLine[];
  actions: LineActions;
  /** Said while there are no lines. */
  empty: string;
  listRef: RefObject<FlashListRef<GoodsLine> | null>;
  /** Index of the line that the list opens at. */
  startAt: () => number;
}

const gap = () => <View style={styles.gap} />;

/** Gifts of promotions have no key of their own. */
const keyOf = (line: GoodsLine, index: number) => line.key ?? `given-${index}`;

export function LineList({ lines, actions, empty, listRef, startAt }: LineListProps) {
  const [start] = useState(startAt);
  const holdPlace = useHeldPlace(listRef);
  const row = useCallback(
    ({ item, index }: { item: GoodsLine; index: number }) => (
      <Line line={item} index={index} actions={actions} />
    ),
    [actions],
  );
  if (lines.length === 0) return <EmptyView title={empty} />;
  return (
    <FlashList
      ref={listRef}
      data={lines}
      initialScrollIndex={start || undefined}
      onContentSizeChange={holdPlace}
      renderItem={row}
      keyExtractor={keyOf}
      ItemSeparatorComponent={gap}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({ gap: { height: 8 }, content: { padding: 8 } });
