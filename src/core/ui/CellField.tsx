import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from './Caption';
import type { FieldProps } from './Field';
import { isNumber } from './FieldInput';
import { FieldValue } from './FieldValue';
import { fieldStyles } from './fieldStyles';
import { Txt } from './Txt';
import { space } from './theme';
import { useFieldFocus } from './useFieldFocus';

export type CellFieldProps = Omit<FieldProps, 'bare' | 'icon' | 'large'>;

/** One row of a form: caption left, the typed value right. The whole row starts typing. */
export function CellField(props: CellFieldProps) {
  const { label, required, error, readOnly, onPress, keyboard } = props;
  const { focused, focus, bind } = useFieldFocus(props);
  const number = isNumber(keyboard);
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
          <FieldValue {...props} {...bind} align={number || readOnly ? 'right' : 'left'} reach={space.m} />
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
  error: { paddingHorizontal: space.l, paddingBottom: space.xs },
});
