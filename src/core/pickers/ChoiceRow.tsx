import Check from 'lucide-react-native/icons/check';
import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Txt } from '../ui';

interface Props {
  title: string;
  /** A second, smaller line. */
  note?: string;
  /** Whether the row is chosen; without it the row is a button. */
  chosen?: boolean;
  /** Instead of the check mark. */
  right?: ReactNode;
  /** Read aloud instead of the title. */
  label?: string;
  /** Handed back by a press, so that a list needs one function for all its rows. */
  index: number;
  onPress: (index: number) => void;
}

/** One row of a picker. */
export const ChoiceRow = memo(function ChoiceRow({
  title,
  note,
  chosen,
  right,
  label,
  index,
  onPress,
}: Props) {
  return (
    <Pressable
      role={chosen === undefined ? 'button' : 'option'}
      aria-selected={chosen}
      aria-label={label}
      onPress={() => onPress(index)}
      style={({ pressed }) => [styles.row, (chosen || pressed) && styles.marked]}
    >
      <View style={styles.text}>
        <Txt size={16} bold={chosen}>
          {title}
        </Txt>
        {note ? (
          <Txt size={14} color="ink2" lines={2}>
            {note}
          </Txt>
        ) : null}
      </View>
      {right}
      {chosen && <Check size={20} strokeWidth={2.2} color={colors.out} />}
    </Pressable>
  );
});

const styles = StyleSheet.create({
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
  marked: { backgroundColor: colors.field },
  text: { flex: 1, gap: 2 },
});
