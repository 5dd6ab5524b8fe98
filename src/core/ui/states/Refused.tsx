import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { Txt } from '../Txt';
import { colors, space } from '../theme';

interface Props {
  /** The service's own message. */
  text: string;
  onRetry?: () => void;
  /** Where the screen itself offers no way back. */
  onBack?: () => void;
}

export function Refused({ text, onRetry, onBack }: Props) {
  return (
    <View style={styles.area}>
      <CircleAlert size={28} strokeWidth={1.8} color={colors.out} />
      <Txt size={14} color="out" align="center" role="alert">
        {text}
      </Txt>
      <View style={styles.buttons}>
        {onBack && <Button small kind="outline" title="返回" onPress={onBack} />}
        {onRetry && <Button small kind="outline" title="重新加载" onPress={onRetry} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: space.l, paddingHorizontal: 24, paddingVertical: 48 },
  buttons: { flexDirection: 'row', gap: space.l },
});
