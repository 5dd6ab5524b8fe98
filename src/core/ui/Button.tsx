import type { LucideIcon } from 'lucide-react-native';
import { createContext, useContext } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { Frozen } from './FreezingView';
import { Txt } from './Txt';
import { type Color, colors, radius, touch } from './theme';

type ButtonKind = 'main' | 'quiet' | 'outline' | 'danger' | 'chosen';

interface Props {
  title: string;
  kind?: ButtonKind;
  /** Waits for an answer: presses are ignored meanwhile. */
  busy?: boolean;
  disabled?: boolean;
  /** Takes no presses for a moment, and looks as if it did. */
  resting?: boolean;
  icon?: LucideIcon;
  /** Share of a row's width. In a bottom bar the main button is the widest by itself. */
  flex?: number;
  /** The lower form, inside groups. */
  small?: boolean;
  label?: string;
  onPress?: () => void;
}

interface Look {
  background: Color;
  pressed: Color;
  border: Color;
  ink: Color;
}

const looks: Record<ButtonKind | 'disabled', Look> = {
  main: { background: 'accent', pressed: 'accentPressed', border: 'accent', ink: 'white' },
  quiet: { background: 'field', pressed: 'line', border: 'field', ink: 'ink' },
  outline: { background: 'group', pressed: 'accentTint', border: 'accent', ink: 'accent' },
  danger: { background: 'group', pressed: 'outTint', border: 'out', ink: 'out' },
  chosen: { background: 'accentTint', pressed: 'line', border: 'accent', ink: 'accent' },
  disabled: { background: 'disabled', pressed: 'disabled', border: 'disabled', ink: 'ink3' },
};

/** True inside a bottom bar, where buttons share the width. */
export const InBottomBar = createContext(false);

const mainShare = 1.7;

/** So many characters are not broken between two lines, however many buttons share a bar. */
const shortTitle = 4;

export function Button({
  title,
  kind = 'main',
  busy = false,
  disabled: given = false,
  resting = false,
  icon: Icon,
  flex,
  small = false,
  label,
  onPress,
}: Props) {
  const inBar = useContext(InBottomBar);
  const frozen = useContext(Frozen);
  const disabled = given || (frozen && !busy);
  const look = looks[disabled ? 'disabled' : kind];
  const share = flex ?? (inBar ? (kind === 'main' ? mainShare : 1) : undefined);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      aria-disabled={disabled || busy || resting}
      disabled={disabled || busy || resting}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        small && styles.small,
        kind === 'chosen' && styles.chosen,
        {
          backgroundColor: colors[pressed ? look.pressed : look.background],
          borderColor: colors[look.border],
        },
        share === undefined ? styles.alone : { flex: share },
      ]}
    >
      {busy ? <ActivityIndicator size={18} color={colors[look.ink]} /> : null}
      {Icon && !busy ? <Icon size={18} strokeWidth={2.2} color={colors[look.ink]} /> : null}
      <Txt
        size={small ? 16 : 17}
        bold
        color={look.ink}
        align="center"
        fit={title.length <= shortTitle}
        style={styles.title}
      >
        {title}
      </Txt>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 4,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: radius.button,
  },
  alone: { paddingHorizontal: 12 },
  small: { minHeight: touch },
  chosen: { borderWidth: 2 },
  title: { flexShrink: 1 },
});
