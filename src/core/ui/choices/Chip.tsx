import X from 'lucide-react-native/icons/x';
import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, radius, touch } from '../theme';

interface Props {
  text: string;
  /** A tap anywhere on the chip takes it away. */
  onRemove?: () => void;
}

/** One chosen value. */
export function Chip({ text, onRemove }: Props) {
  return (
    <Pressable
      role={onRemove && 'button'}
      aria-label={onRemove && `移除 ${text}`}
      disabled={!onRemove}
      onPress={onRemove}
      style={[styles.area, onRemove && styles.touch]}
    >
      <View style={styles.chip}>
        <Txt size={14} lines={1} style={styles.text}>
          {text}
        </Txt>
        {onRemove && <X size={15} strokeWidth={2.6} color={colors.out} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { maxWidth: '100%', justifyContent: 'center' },
  touch: { minHeight: touch },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 28,
    paddingHorizontal: 7,
    borderRadius: radius.chip,
    backgroundColor: colors.field,
  },
  text: { flexShrink: 1 },
});
