import { FlashList } from '@shopify/flash-list';
import { type ReactElement, useCallback, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  RefreshControl,
  StyleSheet,
  View,
} from 'react-native';
import { EmptyView, FooterView, LoadingView, Refused } from '../ui';
import type { GrowingList } from './useGrowingList';

interface Props<Row> {
  list: GrowingList<Row>;
  row: (item: Row, index: number) => ReactElement | null;
  keyOf: (item: Row, index: number) => string;
  /** Text of the empty list. */
  empty?: string;
  header?: ReactElement;
  /** The footer's words instead of the usual ones. */
  footer?: string;
  /** A value that rows depend on besides their item, such as the chosen ones. */
  extraData?: unknown;
  /** Space between rows. */
  gap?: number;
}

/** Within this part of the visible height from the end, a scroll asks for more. */
const nearEnd = 0.5;
const scrollRest = 150;

/** Grows the list once per scroll of the user, so that a list shorter than the screen does not grow by itself. */
function useGrowthByScroll<Row>(list: GrowingList<Row>) {
  const offset = useRef(0);
  const grown = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  return useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const down = contentOffset.y > offset.current;
      offset.current = contentOffset.y;
      clearTimeout(rest.current);
      rest.current = setTimeout(() => {
        grown.current = false;
      }, scrollRest);
      const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
      if (!down || grown.current || left > layoutMeasurement.height * nearEnd) return;
      grown.current = true;
      list.grow();
    },
    [list],
  );
}

export function GrowingListView<Row>({
  list,
  row,
  keyOf,
  empty,
  header,
  footer,
  extraData,
  gap = 8,
}: Props<Row>) {
  const growByScroll = useGrowthByScroll(list);
  const { rows, total, size, loading, answered, refusedText } = list;

  const nothing = refusedText ? (
    <Refused text={refusedText} onRetry={list.reload} />
  ) : answered ? (
    <EmptyView title={empty} />
  ) : null;

  return (
    <View style={styles.fill}>
      <FlashList
        data={rows}
        renderItem={({ item, index }) => row(item, index)}
        keyExtractor={keyOf}
        extraData={extraData}
        ItemSeparatorComponent={gap > 0 ? () => <View style={{ height: gap }} /> : undefined}
        ListHeaderComponent={header}
        ListEmptyComponent={nothing}
        ListFooterComponent={
          // A list too short to scroll grows by a tap on its last line.
          <Pressable accessibilityRole="button" disabled={!list.growsAtEnd} onPress={list.grow}>
            <FooterView total={total} pageSize={size} title={footer} />
          </Pressable>
        }
        onScroll={list.growsAtEnd ? growByScroll : undefined}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          list.pull && <RefreshControl refreshing={loading && answered} onRefresh={list.pull} />
        }
      />
      <LoadingView loading={loading && !answered} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
