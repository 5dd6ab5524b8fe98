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
          {line.map(({ label, field, full, show }) => (
            <Txt key={label} size={14} color="ink2" style={styles.cell}>
              {label}：
              <Txt size={full ? 16 : 14} bold={full}>
                {show ? show(row[field]) : row[field]}
              </Txt>
            </Txt>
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
  cell: { flex: 1 },
});
