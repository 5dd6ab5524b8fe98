import { StyleSheet, View } from 'react-native';
import { Txt } from './Txt';
import { colors } from './theme';

interface Props {
  /** Zero shows nothing; without a number it is a dot. */
  count?: number;
  /** Red counts what waits for the user, accent his own choices. */
  kind?: 'waiting' | 'choice';
}

export function Badge({ count, kind = 'waiting' }: Props) {
  if (count !== undefined && count <= 0) return null;
  const backgroundColor = kind === 'waiting' ? colors.out : colors.accent;
  if (count === undefined) return <View style={[styles.dot, { backgroundColor }]} />;
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Txt size={12} bold color="white">
        {count > 99 ? '99+' : count}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 9, height: 9, borderRadius: 5 },
  badge: {
    minWidth: 18,
    minHeight: 18,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    paddingVertical: 1,
  },
});
