import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from '../Caption';
import { flexFrom } from '../flexFrom';
import { useWrongInView } from '../pageScroll';
import { Txt } from '../Txt';
import { space } from '../theme';
import { useFontScale } from '../useFontScale';
import type { FieldProps } from './Field';
import { isNumber } from './FieldInput';
import { FieldValue } from './FieldValue';
import { fieldStyles } from './fieldStyles';
import { useFieldFocus } from './useFieldFocus';
import { neededWidth } from './useNumberFit';

export interface CellFieldProps extends Omit<FieldProps, 'icon' | 'large'> {
  /** Shares a row with others: no room around it, and the box takes the width that is left. */
  narrow?: boolean;
}

/** Room for the usual captions, so that the boxes of a form begin at one edge. */
const captionWidth = 84;
const numberWidth = 132;
const letterWidth = 15;
/** Seven letters. Where the caption leaves less, they stand below it. */
const wordsWidth = 120;
/** With a unit behind the number. */
const measuredWidth = 156;
const besideText = 16;

/** What the box needs beside its caption; with less, it stands below. Words may be cut, a code such as that of an identity card not. */
function widthFor(value: string, readOnly = false): number {
  const words = readOnly ? Math.min(wordsWidth, letterWidth * value.length) : wordsWidth;
  return /[^\w.-]/.test(value) ? words : Math.max(words, neededWidth(value) + besideText);
}

/** One row of a form: caption left, the typed value right. The whole row starts typing. */
export function CellField(props: CellFieldProps) {
  const { label, value = '', bare, narrow, required, error, readOnly, onPress, keyboard, unit } = props;
  const { focused, focus, bind } = useFieldFocus(props);
  const row = useWrongInView(error);
  const number = isNumber(keyboard);
  const { scale } = useFontScale();
  return (
    <View ref={row} collapsable={false}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={readOnly}
        onPress={onPress ?? focus}
        style={[styles.row, narrow ? styles.narrow : !number && styles.wrapping]}
      >
        {!bare && (
          <View
            style={[styles.caption, !narrow && { minWidth: captionWidth * scale }]}
            aria-hidden={!readOnly}
          >
            <Caption text={label} required={required} size={narrow ? 14 : 15} />
          </View>
        )}
        <View
          style={[
            fieldStyles.box,
            styles.box,
            number && !narrow
              ? [styles.number, { width: (unit ? measuredWidth : numberWidth) * scale }]
              : [flexFrom(narrow ? 0 : widthFor(value, readOnly) * scale), styles.words],
            readOnly && [fieldStyles.readOnly, styles.readOnly],
            !!error && fieldStyles.wrong,
            focused && fieldStyles.focused,
          ]}
        >
          <FieldValue {...props} {...bind} align={number || readOnly ? 'right' : 'left'} reach={14} />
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
  narrow: { paddingHorizontal: 0 },
  wrapping: { flexWrap: 'wrap', rowGap: space.xs },
  caption: { flexShrink: 1, marginRight: 'auto' },
  box: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: 38 },
  readOnly: { paddingHorizontal: 0 },
  number: { flexShrink: 1 },
  words: { maxWidth: 260 },
  error: { paddingHorizontal: space.l, paddingBottom: space.xs },
});
