import Check from 'lucide-react-native/icons/check';
import Minus from 'lucide-react-native/icons/minus';
import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, radius, space, touch } from '../theme';

interface Props {
  /** `half`: some of several, or chosen but not complete. */
  checked: boolean | 'half';
  onChange?: (checked: boolean) => void;
  /** Drawn beside the box; the whole row toggles. */
  label?: string;
  /** Read aloud where no label is drawn. */
  name?: string;
  /** Round checks mark the chosen rows of a picker: hollow while `half`. */
  round?: boolean;
  disabled?: boolean;
}

export function Checkbox({ checked, onChange, label, name, round, disabled }: Props) {
  return (
    <Pressable
      role="checkbox"
      aria-label={label ?? name}
      aria-checked={checked === 'half' ? 'mixed' : checked}
      aria-disabled={disabled}
      disabled={disabled || !onChange}
      onPress={() => onChange?.(checked !== true)}
      style={[styles.row, !label && styles.alone]}
    >
      {round ? <RoundMark checked={checked} /> : <SquareMark checked={checked} disabled={disabled} />}
      {label ? (
        <Txt color={disabled ? 'ink3' : 'ink'} style={styles.label}>
          {label}
        </Txt>
      ) : null}
    </Pressable>
  );
}

function SquareMark({ checked, disabled }: Pick<Props, 'checked' | 'disabled'>) {
  return (
    <View style={[styles.box, !!checked && styles.on, disabled && styles.disabled]}>
      {checked === true && <Check size={15} strokeWidth={3.2} color={colors.white} />}
      {checked === 'half' && <Minus size={15} strokeWidth={3.2} color={colors.white} />}
    </View>
  );
}

function RoundMark({ checked }: Pick<Props, 'checked'>) {
  return (
    <View
      style={[styles.box, styles.round, checked === true && styles.on, checked === 'half' && styles.hollow]}
    >
      {checked && (
        <Check size={14} strokeWidth={3} color={checked === 'half' ? colors.accent : colors.white} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch },
  alone: { minWidth: touch, justifyContent: 'center' },
  label: { flexShrink: 1 },
  box: {
    width: 22,
    height: 22,
    borderRadius: radius.field,
    borderWidth: 2,
    borderColor: colors.boxEdge,
    backgroundColor: colors.group,
    alignItems: 'center',
    justifyContent: 'center',
  },
  round: { borderRadius: 11 },
  on: { backgroundColor: colors.accent, borderColor: colors.accent },
  hollow: { borderColor: colors.accent },
  disabled: { backgroundColor: colors.boxDisabled, borderColor: colors.boxDisabledEdge },
});
