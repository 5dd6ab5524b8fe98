import MapPin from 'lucide-react-native/icons/map-pin';
import { StyleSheet, View } from 'react-native';
import { colors, space, Txt } from '@/core/ui';

/** Where the salesman stands, which goes with his photos. */
export function PositionLine({ address }: { address: string | undefined }) {
  return (
    <View style={styles.line}>
      <MapPin size={18} color={colors.accent} />
      <Txt size={14} color="ink2" style={styles.text}>
        {`地址:${address ?? '暂未发现定位,请开启定位'}`}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: colors.group,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  text: { flex: 1 },
});
