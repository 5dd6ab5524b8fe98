import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors, type Fact, Facts, radius, space, Txt } from '@/core/ui';
import { type AuditCell, type AuditRow, cellValue } from '../../rules/auditKinds';
import { pairCells } from '../../rules/pairCells';

interface Props {
  row: AuditRow;
  cells: readonly AuditCell[];
  onPress: () => void;
}

/** All cells of a document, two to a line. */
export const AuditCard = memo(function AuditCard({ row, cells, onPress }: Props) {
  const fact = (cell: AuditCell): Fact => {
    const { label, full, main } = cell;
    const value = cellValue(row, cell);
    const shown =
      full || main ? (
        <Txt size={16} bold>
          {value}
        </Txt>
      ) : (
        value
      );
    return [`${label}：`, shown];
  };
  return (
    <Pressable
      role="button"
      aria-label={row.code}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Facts lines={pairCells(cells).map((line) => line.map(fact))} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: space.xs,
    marginHorizontal: space.m,
    padding: space.l,
    borderRadius: radius.group,
    backgroundColor: colors.group,
  },
  pressed: { backgroundColor: colors.field },
});
