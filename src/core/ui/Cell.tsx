import type { LucideIcon } from 'lucide-react-native';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Plus from 'lucide-react-native/icons/plus';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from './Caption';
import { Txt } from './Txt';
import { colors, space, touch } from './theme';

interface Props {
  label: string;
  value?: string | number;
  /** Shown while there is no value. */
  placeholder?: string;
  required?: boolean;
  /** A second, smaller line under the caption. */
  note?: string;
  icon?: LucideIcon;
  /** Instead of the value, or after it. */
  right?: ReactNode;
  /** Only when the cell opens something, which is what `onPress` usually does. */
  arrow?: boolean;
  /** A tap adds something; the words say what, where the caption does not. */
  plus?: boolean | string;
  disabled?: boolean;
  onPress?: () => void;
}

/** Also the number of a document or a phone, and a date. */
const isNumber = (value: string | number = '') => /^[A-Z]*[\d.-]+$/.test(String(value));

/** One row: caption left, value right. */
export function Cell(props: Props) {
  const { label, value, placeholder, plus, disabled, onPress } = props;
  if (!onPress) return <CellContent {...props} />;
  const said = typeof plus === 'string' ? plus : [label, value || placeholder].filter(Boolean).join(' ');
  return (
    <Pressable
      role="button"
      aria-label={said}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <CellContent {...props} />
    </Pressable>
  );
}

function CellContent({
  label,
  value,
  placeholder,
  required,
  note,
  icon: Icon,
  plus,
  right = plus && <Plus size={22} color={colors.accent} />,
  onPress,
  arrow = !!onPress && !plus,
}: Props) {
  const filled = value !== undefined && value !== '';
  const valued = filled || !!placeholder;
  return (
    <View style={[styles.cell, arrow && styles.opens]}>
      {Icon && (
        <View style={styles.icon}>
          <Icon size={20} color={colors.accent} />
        </View>
      )}
      <View style={[styles.caption, valued && styles.kept]}>
        <Caption text={label} required={required} />
        {note ? (
          <Txt size={12} color="ink2">
            {note}
          </Txt>
        ) : null}
      </View>
      {valued && (
        <Txt color={filled ? 'ink' : 'ink3'} align="right" fit={isNumber(value)} style={styles.value}>
          {filled ? value : placeholder}
        </Txt>
      )}
      {right}
      {arrow && <ChevronRight size={18} color={colors.ink3} />}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: touch,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  opens: { paddingRight: space.m },
  icon: { marginRight: space.s },
  caption: { flexGrow: 1, flexShrink: 1, marginRight: space.m },
  // Beside a long value a caption of one word stays on its line.
  kept: { flexShrink: 0, maxWidth: '50%' },
  value: { flexShrink: 1, maxWidth: '70%', marginLeft: 'auto' },
  pressed: { backgroundColor: colors.field },
});
