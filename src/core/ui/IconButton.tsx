import type { LucideIcon } from 'lucide-react-native';
import { Pressable, StyleSheet, View } from 'react-native';
import { Badge } from './Badge';
import { Txt } from './Txt';
import { type Color, colors, radius, touch } from './theme';

interface Props {
  icon: LucideIcon;
  /** Read aloud, and drawn under the icon with `text`. */
  label: string;
  text?: boolean | string;
  /** Counts what the user chose himself. */
  badge?: number;
  color?: Color;
  size?: number;
  disabled?: boolean;
  /** Last in its row: the picture, not the room around it, ends where the texts below do. */
  atEdge?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
}

export function IconButton({
  icon: Icon,
  label,
  text,
  badge,
  color = 'ink',
  size = 22,
  disabled,
  atEdge,
  onPress,
  onLongPress,
}: Props) {
  const ink = disabled ? 'rule' : text && color === 'ink' ? 'accent' : color;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [
        styles.button,
        atEdge && { marginRight: (size - touch) / 2 },
        pressed && styles.pressed,
      ]}
    >
      <Icon size={text ? 20 : size} color={colors[ink]} />
      {text ? (
        <Txt size={12} color={ink} lines={1}>
          {text === true ? label : text}
        </Txt>
      ) : null}
      {badge ? (
        <View style={styles.badge}>
          <Badge count={badge} kind="choice" />
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: touch,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.button,
  },
  pressed: { backgroundColor: colors.field },
  badge: { position: 'absolute', top: 2, left: '55%' },
});
