import { StyleSheet, View } from 'react-native';
import Svg, { G, Path, Rect } from 'react-native-svg';
import { colors, Txt } from '@/core/ui';

const boxes = [
  [66, 40],
  [34, 88],
  [98, 88],
] as const;

interface Props {
  title?: string;
  text?: string;
  /** Without words. */
  bare?: boolean;
}

/** The client's own banner: cartons on a pallet. Stands in for the operator's pictures. */
export function WelcomePicture({ title = 'Brisvane', text = '经销业务，一部手机管好', bare }: Props) {
  return (
    <View style={styles.banner}>
      <View>
        {!bare && (
          <>
            <Txt size={24} bold color="white">
              {title}
            </Txt>
            <Txt size={14} color="white">
              {text}
            </Txt>
          </>
        )}
      </View>
      <Svg width={140} height={112} viewBox="24 30 140 112" style={styles.drawing}>
        {boxes.map(([x, y]) => (
          <G key={`${x} ${y}`}>
            <Rect x={x} y={y} width={58} height={46} rx={3} fill="#0F6C94" />
            <Path d={`M${x + 24} ${y}h10v14h-10z`} fill="#F2C46B" />
          </G>
        ))}
        <Rect x={26} y={134} width={138} height={4} fill="#063F5A" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 14,
    overflow: 'hidden',
    backgroundColor: colors.accent,
  },
  drawing: { alignSelf: 'flex-end' },
});
