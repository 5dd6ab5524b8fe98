import { type ReactElement, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { EmptyView, FooterView, LoadingRows, LongList, PullRefresh, Refused, space, Waiting } from '../ui';
import { idOf, rowKeys } from './rowKeys';
import type { GrowingList } from './useGrowingList';
import { useGrowthAtEnd } from './useGrowthAtEnd';
import { useTop } from './useTop';

interface Props<Row extends object> {
  /** Its rows may be made from what the list holds. */
  list: Omit<GrowingList<Row>, 'reload' | 'drop' | 'change'> & { reload: () => unknown };
  row: (item: Row, index: number) => ReactElement | null;
  /** Tells the rows apart where kind and id do not. */
  keyOf?: (item: Row) => string;
  /** Text of the empty list. */
  empty?: string;
  header?: ReactElement;
  /** The footer's words instead of the usual ones. */
  footer?: string;
  /** A value that rows depend on besides their item, such as the chosen ones. */
  extraData?: unknown;
  /** Rows follow one another without space, as lines do. */
  joined?: boolean;
}

export function GrowingListView<Row extends object>({
  list,
  row,
  keyOf = idOf,
  empty,
  header,
  footer,
  extraData,
  joined = false,
}: Props<Row>) {
  const growth = useGrowthAtEnd(list);
  const view = useTop<Row>(list.question);
  const { rows, total, size, loading, answered, refusedText } = list;
  const keys = useMemo(() => rowKeys(rows, keyOf), [rows, keyOf]);
  const [pulled, setPulled] = useState(false);
  if (pulled && !loading) setPulled(false);
  const pull = () => {
    setPulled(true);
    list.pull?.();
  };

  const nothing = refusedText ? (
    <Refused text={refusedText} onRetry={list.reload} />
  ) : answered ? (
    <EmptyView title={empty} />
  ) : loading ? (
    <View style={!joined && styles.cards}>
      <LoadingRows />
    </View>
  ) : null;

  const byPull = list.more && !list.growsAtEnd ? '下拉或点这里加载更多' : undefined;
  const end = <FooterView total={total} pageSize={list.more ? size : total} title={footer ?? byPull} />;

  return (
    <View style={styles.fill}>
      <LongList
        ref={view}
        data={rows}
        // Otherwise a record that was just saved comes in above the visible rows.
        maintainVisibleContentPosition={still}
        renderItem={({ item, index }) => row(item, index)}
        overrideProps={firstRows}
        keyExtractor={(_, index) => keys[index] ?? ''}
        extraData={extraData}
        ItemSeparatorComponent={joined ? undefined : Gap}
        ListHeaderComponent={header ?? (joined ? undefined : Gap)}
        ListEmptyComponent={nothing}
        ListFooterComponent={
          // A list too short to scroll, and one that a mouse can't pull, grow by a tap on their last line.
          list.more ? (
            <Pressable role="button" onPress={list.grow}>
              {end}
            </Pressable>
          ) : (
            end
          )
        }
        {...(list.growsAtEnd && growth)}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        refreshControl={list.pull && <PullRefresh refreshing={pulled} onRefresh={pull} />}
      />
      {loading && !pulled && rows.length > 0 ? <Waiting title="请稍等" /> : null}
    </View>
  );
}

const still = { disabled: true };
/** A screen full. The list lays out the page anew for every two rows otherwise, until it is filled. */
const firstRows = { initialDrawBatchSize: 8 };

function Gap() {
  return <View style={styles.gap} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gap: { height: space.m },
  cards: { paddingHorizontal: space.m },
});
