import type { LucideIcon } from 'lucide-react-native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from './Caption';
import { FieldInput, type FieldInputProps, isNumber } from './FieldInput';
import { fieldStyles } from './fieldStyles';
import { Txt } from './Txt';
import { colors } from './theme';
import { useFieldFocus } from './useFieldFocus';

export interface FieldProps extends FieldInputProps {
  /** Read aloud as well: it names the field even where `bare` leaves it undrawn. */
  label: string;
  /** Keeps the caption's room without drawing it: the second unit of a quantity. */
  bare?: boolean;
  /** Takes the caption's place: one tall line, as at the sign-in. */
  icon?: LucideIcon;
  /** Higher, with larger numbers: the few fields of a sheet. */
  large?: boolean;
  unit?: string;
  onUnitPress?: () => void;
  required?: boolean;
  error?: string;
  readOnly?: boolean;
  /** At the right end. Without `onPress` it is a picture only. */
  right?: { icon: LucideIcon; label: string; onPress?: () => void };
  /** Turns the field into a chooser: nothing is typed, a tap opens what you open. */
  onPress?: () => void;
}

export function Field(props: FieldProps) {
  const { label, bare, icon: Icon, large, required, error, readOnly, onPress } = props;
  const { focused, focus, bind } = useFieldFocus(props);
  return (
    <View>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={readOnly}
        onPress={onPress ?? focus}
        style={[
          fieldStyles.box,
          styles.box,
          large && styles.large,
          readOnly && fieldStyles.readOnly,
          !!error && fieldStyles.wrong,
          focused && !Icon && fieldStyles.focused,
          Icon && styles.tall,
          Icon && focused && styles.tallFocused,
        ]}
      >
        {Icon ? (
          <Icon size={20} color={focused ? colors.accent : colors.ink3} />
        ) : (
          <View style={[styles.caption, bare && styles.bare]} aria-hidden={!readOnly}>
            <Caption text={label} required={required} size={12} />
          </View>
        )}
        <View style={[styles.line, Icon && styles.fill]}>
          <FieldValue {...props} {...bind} />
        </View>
      </Pressable>
      {error ? (
        <Txt size={12} color="out" role="alert" style={styles.error}>
          {error}
        </Txt>
      ) : null}
    </View>
  );
}

function FieldValue(props: FieldProps) {
  const { label, value = '', keyboard, placeholder = '请选择', readOnly, onPress, unit, onUnitPress } = props;
  const [secret, setSecret] = useState(keyboard === 'password');
  const reveal =
    keyboard === 'password'
      ? {
          icon: secret ? EyeOff : Eye,
          label: secret ? '显示密码' : '隐藏密码',
          onPress: () => setSecret(!secret),
        }
      : undefined;
  const right =
    props.right ?? reveal ?? (onPress && !readOnly ? { icon: ChevronDown, label: '' } : undefined);
  return (
    <>
      {readOnly ? (
        <Txt size={isNumber(keyboard) ? 17 : 15} bold={isNumber(keyboard)} style={styles.value}>
          {value}
        </Txt>
      ) : onPress ? (
        <Pressable
          role="button"
          aria-label={`${label} ${value || placeholder}`}
          onPress={onPress}
          style={styles.value}
        >
          <Txt color={value ? 'ink' : 'ink3'} fit>
            {value || placeholder}
          </Txt>
        </Pressable>
      ) : (
        <FieldInput {...props} secret={secret} large={props.large || !!props.icon} />
      )}
      {unit ? <Unit text={unit} label={label} onPress={readOnly ? undefined : onUnitPress} /> : null}
      {right && !readOnly ? <RightIcon {...right} /> : null}
    </>
  );
}

function Unit({ text, label, onPress }: { text: string; label: string; onPress?: () => void }) {
  const words = (
    <Txt size={14} color="ink2">
      {text}
    </Txt>
  );
  if (!onPress) return words;
  return (
    <Pressable role="button" aria-label={`${label} 单位 ${text}`} onPress={onPress} style={styles.press}>
      {words}
      <ChevronsUpDown size={16} strokeWidth={2.2} color={colors.accent} />
    </Pressable>
  );
}

function RightIcon({ icon: Icon, label, onPress }: NonNullable<FieldProps['right']>) {
  const picture = <Icon size={16} strokeWidth={2.2} color={colors.accent} />;
  if (!onPress) return picture;
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.press}>
      {picture}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 46 },
  large: { minHeight: 52 },
  tall: { minHeight: 54, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 14 },
  tallFocused: { borderBottomWidth: 2, borderColor: colors.accent, paddingBottom: 2 },
  caption: { pointerEvents: 'none' },
  bare: { opacity: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 3, minHeight: 22 },
  fill: { flex: 1 },
  value: { flex: 1, minWidth: 0 },
  // Reaches over the caption and the box's edges, so that the thumb finds it.
  press: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 3,
    minWidth: 36,
    paddingTop: 20,
    marginTop: -20,
    paddingBottom: 4,
    marginBottom: -4,
    paddingRight: 8,
    marginRight: -8,
  },
  error: { paddingHorizontal: 8, marginTop: 2 },
});
