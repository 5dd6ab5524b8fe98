import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import { StyleSheet, View } from 'react-native';
import type { LocatedFix } from '@/core/position';
import { IconButton, space, Txt, touch } from '@/core/ui';

interface Props {
  position?: LocatedFix | null;
  locating: boolean;
  /** Where the position does not follow the salesman by itself. */
  locate?: () => void;
}

/** Where the salesman stands, as far as it is known. */
export function PlaceLine({ position, locating, locate }: Props) {
  const found =
    position && (position.address || `${position.latitude.toFixed(6)},${position.longitude.toFixed(6)}`);
  const words = locating ? '定位中' : (found ?? '无法定位到您的位置请重新定位');
  return (
    <View style={styles.line}>
      <Txt size={14} color="ink2" lines={2} style={styles.words}>
        {'您的位置: '}
        <Txt size={14} color={locating || position ? 'ink' : 'out'}>
          {words}
        </Txt>
      </Txt>
      {locate && (
        <IconButton
          icon={RefreshCw}
          label="重新定位"
          color="accent"
          size={20}
          disabled={locating}
          onPress={locate}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: space.l,
    paddingRight: space.xs,
    paddingVertical: space.xs,
    minHeight: touch,
  },
  words: { flex: 1, minWidth: 0 },
});
