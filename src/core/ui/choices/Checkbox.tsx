import Check from 'lucide-react-native/icons/check';
import Minus from 'lucide-react-native/icons/minus';
import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, radius, space, touch } from '../theme';

interface Props {
  /** `half`: some of several. */
  checked: boolean | 'half';
  onChange?: (checked: boolean) => void;
  /** Drawn beside the box; the whole row toggles. */
  label?: string;
  /** Read aloud where no label is drawn. */
  name?: string;
  disabled?: boolean;
}

export function Checkbox({ checked, onChange, label, name, disabled }: Props) {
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
      <View style={[styles.box, !!checked && styles.on, disabled && styles.disabled]}>
        {checked === true && <Check size={15} strokeWidth={3.2} color={colors.white} />}
        {checked === 'half' && <Minus size={15} strokeWidth={3.2} color={colors.white} />}
      </View>
      {label ? (
        <Txt color={disabled ? 'ink3' : 'ink'} style={styles.label}>
          {label}
        </Txt>
      ) : null}
    </Pressable>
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
  on: { backgroundColor: colors.accent, borderColor: colors.accent },
  disabled: { backgroundColor: colors.boxDisabled, borderColor: colors.boxDisabledEdge },
});
