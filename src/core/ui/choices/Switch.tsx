import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from '../Caption';
import { colors, space, touch } from '../theme';

interface Props {
  value: boolean;
  onChange?: (value: boolean) => void;
  /** Names the switch; drawn at the left of it with `row`. */
  label: string;
  /** A whole row of a form: the row toggles. */
  row?: boolean;
  required?: boolean;
  disabled?: boolean;
}

export function Switch({ value, onChange, label, row, required, disabled }: Props) {
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onChange?.(!value)}
      style={[styles.area, row && styles.row]}
    >
      {row && (
        <View style={styles.label}>
          <Caption text={label} required={required} />
        </View>
      )}
      <View
        style={[
          styles.track,
          value && styles.on,
          disabled && (value ? styles.onDisabled : styles.offDisabled),
        ]}
      >
        <View style={[styles.knob, value && styles.knobOn]} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { minHeight: touch, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  label: { flex: 1 },
  track: { width: 46, height: 28, borderRadius: 14, padding: 3, backgroundColor: colors.switchOff },
  on: { backgroundColor: colors.accent },
  onDisabled: { backgroundColor: colors.switchOnDisabled },
  offDisabled: { backgroundColor: colors.switchOffDisabled },
  knob: { width: 22, height: 22, borderRadius: 11, backgroundColor: colors.white },
  knobOn: { marginLeft: 18 },
});
