import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { FitText } from './FitText';
import { type Color, colors, maxFontScale, type TextSize, text } from './theme';
import { unbroken } from './unbroken';

export interface TxtProps extends Pick<TextProps, 'role' | 'aria-label' | 'aria-live' | 'onPress' | 'id'> {
  children?: ReactNode;
  size?: TextSize;
  bold?: boolean;
  color?: Color;
  /** Longer texts end in an ellipsis. */
  lines?: number;
  align?: 'left' | 'center' | 'right';
  /** One line that shrinks before it is cut: amounts, order numbers, short words of buttons. */
  fit?: boolean;
  style?: StyleProp<TextStyle>;
}

const sizes = StyleSheet.create({
  12: text(12),
  14: text(14),
  15: text(15),
  16: text(16),
  17: text(17),
  20: text(20),
  24: text(24),
  28: text(28),
});

const inks = StyleSheet.create(
  Object.fromEntries(Object.entries(colors).map(([name, color]) => [name, { color }])) as Record<
    Color,
    { color: string }
  >,
);

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  left: { textAlign: 'left' },
  center: { textAlign: 'center' },
  right: { textAlign: 'right' },
});

export function Txt({
  children,
  size = 15,
  bold,
  color = 'ink',
  lines,
  align,
  fit,
  style,
  ...rest
}: TxtProps) {
  const Kind = fit ? FitText : Text;
  return (
    <Kind
      {...rest}
      maxFontSizeMultiplier={maxFontScale}
      numberOfLines={lines}
      style={[sizes[size], inks[color], bold && styles.bold, align && styles[align], style]}
    >
      {unbroken(children)}
    </Kind>
  );
}
