import WifiOff from 'lucide-react-native/icons/wifi-off';
import { StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, space } from '../theme';

/** Says why the service does not answer; work goes on under it. */
export function OfflineStrip() {
  return (
    <View role="status" style={styles.strip}>
      <WifiOff size={18} strokeWidth={2.2} color={colors.warn} />
      <Txt size={14} color="warn" style={styles.text}>
        当前无法连接网络，请检查网络设置是否正常。
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 35,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    backgroundColor: colors.warnTint,
    borderBottomWidth: 1,
    borderBottomColor: colors.warnLine,
  },
  text: { flex: 1 },
});
