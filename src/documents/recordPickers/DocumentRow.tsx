import Check from 'lucide-react-native/icons/check';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Facts, type FactsProps, space, Txt } from '@/core/ui';

const markWidth = 22;

interface Props<Row> {
  row: Row;
  code: string;
  partner: string;
  facts: (row: Row) => FactsProps['lines'];
  ticked: boolean;
  onPress: (row: Row) => void;
}

function PickedRow<Row>({ row, code, partner, facts, ticked, onPress }: Props<Row>) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={ticked}
      aria-label={`${code} ${partner}`}
      onPress={() => onPress(row)}
      style={({ pressed }) => [styles.row, (ticked || pressed) && styles.marked]}
    >
      <View style={styles.text}>
        <Txt bold>{code}</Txt>
        <Txt size={14} color="ink2">
          {partner}
        </Txt>
        <Facts size={12} lines={facts(row)} beside={markWidth + space.m} />
      </View>
      <View style={styles.mark}>
        {ticked && <Check size={markWidth} strokeWidth={2.4} color={colors.accent} />}
      </View>
    </Pressable>
  );
}

/** One business document that can be ticked. */
export const DocumentRow = memo(PickedRow) as typeof PickedRow;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  marked: { backgroundColor: colors.field },
  text: { flex: 1, gap: 2 },
  mark: { width: markWidth },
});
