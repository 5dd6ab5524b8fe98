import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, radius, space, Txt } from '@/core/ui';
import type { AuditCell, AuditRow } from '../../rules/auditKinds';
import { pairCells } from '../../rules/pairCells';

interface Props {
  row: AuditRow;
  cells: readonly AuditCell[];
  onPress: () => void;
}

/** All cells of a document, two to a line. */
export const AuditCard = memo(function AuditCard({ row, cells, onPress }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={row.code}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {pairCells(cells).map((line) => (
        <View key={line[0]?.field} style={styles.line}>
          {line.map(({ label, field, full, main, show }) => (
            <View key={label} style={styles.cell}>
              <Txt size={14} color="ink2">
                {label}：
              </Txt>
              <Txt size={full || main ? 16 : 14} bold={full || main} style={styles.value}>
                {show ? show(row[field]) : row[field]}
              </Txt>
            </View>
          ))}
        </View>
      ))}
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
  line: { flexDirection: 'row', gap: space.m },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'baseline' },
  value: { flex: 1 },
});
