import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from './Caption';
import type { FieldProps } from './Field';
import { FieldInput, isNumber } from './FieldInput';
import { fieldStyles } from './fieldStyles';
import { Txt } from './Txt';
import { colors, space } from './theme';
import { useFieldFocus } from './useFieldFocus';

export type CellFieldProps = Omit<FieldProps, 'bare' | 'icon'>;

/** One row of a form: caption left, the typed value right. The whole row starts typing. */
export function CellField(props: CellFieldProps) {
  const { label, value = '', unit, onUnitPress, required, error, readOnly, onPress, right, keyboard } = props;
  const { focused, focus, bind } = useFieldFocus(props);
  const number = isNumber(keyboard);
  const placeholder = props.placeholder ?? '请选择';
  return (
    <View>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={readOnly}
        onPress={onPress ?? focus}
        style={styles.row}
      >
        <View style={styles.caption} aria-hidden={!readOnly}>
          <Caption text={label} required={required} />
        </View>
        <View
          style={[
            fieldStyles.box,
            styles.box,
            number ? styles.number : styles.words,
            readOnly && fieldStyles.readOnly,
            !!error && fieldStyles.wrong,
            focused && fieldStyles.focused,
          ]}
        >
          {readOnly ? (
            <Txt size={number ? 17 : 15} bold={number} align="right" style={styles.value}>
              {value}
            </Txt>
          ) : onPress ? (
            <Pressable
              role="button"
              aria-label={`${label} ${value || placeholder}`}
              onPress={onPress}
              style={styles.value}
            >
              <Txt color={value ? 'ink' : 'ink3'}>{value || placeholder}</Txt>
            </Pressable>
          ) : (
            <FieldInput
              {...props}
              {...bind}
              secret={keyboard === 'password'}
              align={number ? 'right' : 'left'}
            />
          )}
          {unit ? (
            <Txt
              size={14}
              color={onUnitPress ? 'accent' : 'ink2'}
              onPress={onUnitPress}
              role={onUnitPress && 'button'}
            >
              {unit}
            </Txt>
          ) : null}
          {onPress && !readOnly && !right ? <ChevronDown size={18} color={colors.ink3} /> : null}
          {right ? (
            <Pressable
              role="button"
              aria-label={right.label}
              onPress={right.onPress ?? onPress}
              style={styles.right}
            >
              <right.icon size={18} color={colors.accent} />
            </Pressable>
          ) : null}
        </View>
      </Pressable>
      {error ? (
        <Txt size={12} color="out" align="right" role="alert" style={styles.error}>
          {error}
        </Txt>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 46,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
  },
  caption: { flexShrink: 1, minWidth: 84, marginRight: 'auto' },
  box: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: 38 },
  number: { width: 132 },
  words: { flex: 1, maxWidth: 260 },
  value: { flex: 1, minWidth: 0 },
  right: { minWidth: 32, minHeight: 36, alignItems: 'flex-end', justifyContent: 'center' },
  error: { paddingHorizontal: space.l, paddingBottom: space.xs },
});
