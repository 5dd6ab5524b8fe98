import { type Ref, type RefObject, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { flexFrom } from '../flexFrom';
import { colors, maxFontScale, text } from '../theme';
import { keepCaret } from './keepCaret';
import { selectAtFocus } from './selectAtFocus';
import { signedKeyboard } from './signedKeyboard';
import { shownText, typedNumber } from './typedText';
import { neededWidth, useNumberFit } from './useNumberFit';
import { useNumberKeys } from './useNumberKeys';

type FieldKeyboard =
  | 'text'
  | 'number'
  | 'decimal'
  /** An amount that may lie below 0. */
  | 'signed'
  /** Digits that are no amount, such as the number of an account. */
  | 'code'
  /** The next scan takes the place of what the field holds. */
  | 'barcode'
  /** A number that is kept as it was typed, and may be larger than any amount entered here: a company's turnover. */
  | 'size'
  /** Letters and digits, such as the number of a document. */
  | 'reference'
  | 'phone'
  /** A date typed in digits, with or without dashes. */
  | 'date'
  | 'password'
  /** The phone offers a new password, never the stored one. */
  | 'newPassword'
  /** The phone offers the code of the SMS that just came. */
  | 'smsCode';

export interface FieldInputProps {
  label: string;
  value?: string;
  onChangeText?: (text: string) => void;
  keyboard?: FieldKeyboard;
  placeholder?: string;
  multiline?: boolean;
  /** How high a multiline field is. */
  lines?: number;
  maxLength?: number;
  /** The field that the return key goes to. */
  next?: RefObject<TextInput | null>;
  inputRef?: Ref<TextInput>;
  /** Typing starts here. */
  autoFocus?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The return key of the last field. */
  onSubmit?: () => void;
  /** It may bring up another field: the keyboard stays. */
  typesOn?: boolean;
}

interface Props extends FieldInputProps {
  align?: 'left' | 'right';
  secret?: boolean;
  large?: boolean;
}

const masked: TextInputProps = { autoCapitalize: 'none', autoCorrect: false };

const keyboards: Record<FieldKeyboard, TextInputProps> = {
  text: { autoComplete: 'off' },
  number: { inputMode: 'numeric', autoComplete: 'off' },
  decimal: { inputMode: 'decimal', autoComplete: 'off' },
  signed: { ...signedKeyboard, autoComplete: 'off' },
  code: { inputMode: 'numeric', autoComplete: 'off' },
  barcode: { inputMode: 'numeric', autoComplete: 'off' },
  size: { inputMode: 'decimal', autoComplete: 'off' },
  reference: { autoCapitalize: 'characters', autoCorrect: false, autoComplete: 'off' },
  phone: { inputMode: 'tel', autoComplete: 'tel', ...keepCaret },
  date: { inputMode: 'tel', autoComplete: 'off' },
  password: { ...masked, autoComplete: 'current-password' },
  newPassword: { ...masked, autoComplete: 'new-password' },
  smsCode: { inputMode: 'numeric', autoComplete: 'one-time-code' },
};

const numbers: readonly (FieldKeyboard | undefined)[] = ['number', 'decimal', 'signed'];
export const isNumber = (keyboard?: FieldKeyboard) => numbers.includes(keyboard);
export const isPassword = (keyboard?: FieldKeyboard) => keyboard === 'password' || keyboard === 'newPassword';

const usualPlaceholder = '请输入';

export function FieldInput({
  label,
  value = '',
  onChangeText,
  keyboard = 'text',
  placeholder = usualPlaceholder,
  multiline,
  lines = 3,
  maxLength,
  next,
  inputRef,
  onFocus,
  onBlur,
  onSubmit,
  typesOn,
  align,
  secret,
  large,
}: Props) {
  const [typed, setTyped] = useState<string>();
  const numeric = isNumber(keyboard);
  const replaced = numeric || keyboard === 'date';
  const selects = replaced || keyboard === 'barcode';
  const shown = numeric ? shownText(typed, value) : value;
  const numberKeys = useNumberKeys(shown, onChangeText);
  const example = value === '' && keyboard === 'date' && placeholder !== usualPlaceholder;
  const size = large ? sizes.large : numeric ? sizes.number : sizes.text;
  const { fit, measure } = useNumberFit(example ? placeholder : shown, size);
  // Numbers of every kind, dates and codes.
  const fits = !multiline && !isPassword(keyboard) && !/[^\w.-]/.test(shown);
  return (
    <TextInput
      ref={inputRef}
      aria-label={label}
      value={shown}
      onChangeText={(text) => {
        const entered = numeric || keyboard === 'size' ? typedNumber(text) : text;
        if (replaced) setTyped(numberKeys.type(entered));
        else onChangeText?.(entered);
      }}
      onKeyPress={(event) => {
        // A browser would take the keyboard from the field.
        if (event.nativeEvent.key === 'Enter' && numberKeys.endsScan()) event.preventDefault();
      }}
      placeholder={placeholder}
      placeholderTextColor={colors.ink3}
      multiline={multiline}
      maxLength={maxLength}
      secureTextEntry={secret}
      maxFontSizeMultiplier={maxFontScale}
      selectionColor={colors.accent}
      returnKeyType={next ? 'next' : 'done'}
      submitBehavior={multiline ? 'newline' : next || typesOn ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => {
        if (numberKeys.endsScan()) return;
        next?.current?.focus();
        onSubmit?.();
      }}
      selectTextOnFocus={selects && selectAtFocus.selectTextOnFocus}
      onFocus={(event) => {
        if (selects) selectAtFocus.onFocus?.(event);
        onFocus?.();
      }}
      onBlur={() => {
        setTyped(undefined);
        onBlur?.();
      }}
      onLayout={fits ? measure : undefined}
      {...keyboards[keyboard]}
      style={[
        styles.input,
        numeric && value !== '' && styles.number,
        example && styles.example,
        large && (value === '' ? styles.largeEmpty : styles.large),
        fits && [fit, flexFrom(neededWidth(shown))],
        align === 'right' && styles.right,
        multiline && styles.multiline,
        multiline && { minHeight: lines * lineHeight },
      ]}
    />
  );
}

const sizes = { text: 15, number: 17, large: 20 } as const;

const lineHeight = 22;

const styles = StyleSheet.create({
  input: {
    ...text(sizes.text),
    flex: 1,
    minWidth: 0,
    minHeight: lineHeight,
    padding: 0,
    color: colors.ink,
    outlineWidth: 0,
  },
  number: { ...text(sizes.number), lineHeight: 22, fontWeight: '700' },
  // The placeholder is a date itself: it must not pass for one that was entered.
  example: { fontSize: 13, fontStyle: 'italic' },
  large: { ...text(sizes.large), lineHeight: 26 },
  largeEmpty: text(17),
  right: { textAlign: 'right' },
  multiline: { textAlignVertical: 'top' },
});
