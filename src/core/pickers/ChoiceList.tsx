import { FlashList } from '@shopify/flash-list';
import Check from 'lucide-react-native/icons/check';
import { memo, useCallback } from 'react';
import { Pressable, RefreshControl, StyleSheet, View } from 'react-native';
import { useGrowthByScroll } from '../lists/useGrowthByScroll';
import { colors, EmptyView, FooterView, Txt } from '../ui';
import { type Choice, textOf } from './records';

interface RowProps {
  label: string;
  index: number;
  chosen: boolean;
  onPress: (index: number) => void;
}

const Row = memo(function Row({ label, index, chosen, onPress }: RowProps) {
  return (
    <Pressable
      role="option"
      aria-selected={chosen}
      onPress={() => onPress(index)}
      style={({ pressed }) => [styles.row, (chosen || pressed) && styles.chosen]}
    >
      <Txt size={16} bold={chosen} lines={2} style={styles.label}>
        {label}
      </Txt>
      {chosen && <Check size={20} strokeWidth={2.2} color={colors.out} />}
    </Pressable>
  );
});

interface Props<Record extends Choice> {
  rows: readonly Record[];
  labelField: string;
  isChosen: (row: Record) => boolean;
  onChoose: (row: Record) => void;
  /** The list was pulled down or scrolled to its end. */
  onMore?: () => void;
  empty?: string;
  /** Rows that the caller has loaded, shown or not; without any there is no last line. */
  total: number;
  footer?: string;
}

/** Within this part of the visible height from the end, a scroll asks for more. */
const nearEnd = 0.2;
const nothing = () => {};

/** The records of one level or tab, the chosen ones checked. */
export function ChoiceList<Record extends Choice>({
  rows,
  labelField,
  isChosen,
  onChoose,
  onMore,
  empty,
  total,
  footer,
}: Props<Record>) {
  const onScroll = useGrowthByScroll(onMore ?? nothing, nearEnd);
  const choose = useCallback(
    (index: number) => {
      const row = rows[index];
      if (row) onChoose(row);
    },
    [rows, onChoose],
  );
  return (
    <View style={styles.list}>
      <FlashList
        data={rows}
        extraData={isChosen}
        keyExtractor={(_row, index) => String(index)}
        renderItem={({ item, index }) => (
          <Row label={textOf(item, labelField)} index={index} chosen={isChosen(item)} onPress={choose} />
        )}
        ListEmptyComponent={<EmptyView title={empty} />}
        ListFooterComponent={<FooterView total={total} pageSize={total} title={footer} />}
        onScroll={onMore && onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        refreshControl={onMore && <RefreshControl refreshing={false} onRefresh={onMore} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  chosen: { backgroundColor: colors.field },
  label: { flex: 1 },
});
