import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useMemo, useRef, useState } from 'react';
import { type GestureResponderEvent, PanResponder, StyleSheet, View } from 'react-native';
import Svg, { G, Path, Text } from 'react-native-svg';
import { colors, IconButton } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { type Finger, followed, wholeMap, zoomed } from '../../rules/heat/mapView';
import { type Region, readableLabels, type Size } from '../../rules/heat/outline';

interface Props {
  size: Size;
  regions: readonly Region[];
  fill: (name: string) => string;
  label: (name: string) => string;
  /** Where labels have no room for one another, the region with the lower rank keeps its own. */
  rank: (name: string) => number;
}

const letter = 11;
const border = '#128EE8';

/** A map that follows one finger, and grows under two. */
export function OutlineMap({ size, regions, fill, label, rank }: Props) {
  const { width, height } = size;
  const [view, setView] = useState(wholeMap);
  const area = useRef<View>(null);
  const corner = useRef({ x: 0, y: 0 });
  const fingers = useRef<Finger[]>([]);
  const latest = useLatest(size);

  const [responder] = useState(() => {
    const fingersOf = ({ nativeEvent }: GestureResponderEvent) =>
      nativeEvent.touches.map(({ pageX, pageY }) => ({
        x: pageX - corner.current.x,
        y: pageY - corner.current.y,
      }));
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => {
        area.current?.measureInWindow((x, y) => {
          corner.current = { x, y };
        });
        fingers.current = fingersOf(event);
      },
      onPanResponderMove: (event) => {
        const before = fingers.current;
        const now = fingersOf(event);
        fingers.current = now;
        setView((old) => followed(old, before, now, latest.current));
      },
    });
  });
  const zoom = (factor: number) =>
    setView((old) => zoomed(old, factor, { x: width / 2, y: height / 2 }, size));

  const shapes = useMemo(
    () =>
      regions.map(({ name, path }, index) => (
        <Path
          key={index}
          d={path}
          fill={fill(name)}
          stroke={border}
          strokeWidth={1}
          vectorEffect="non-scaling-stroke"
        />
      )),
    [regions, fill],
  );
  const { scale } = view;
  const labels = useMemo(() => {
    const first = [...regions].sort((a, b) => rank(a.name) - rank(b.name));
    const all = first.map(({ name, place: [x, y] }) => ({
      text: label(name),
      place: [x * scale, y * scale] as const,
    }));
    return readableLabels(all, letter).map(({ text, place: [x, y] }) => (
      <Text key={`${text}${x}`} x={x} y={y} fontSize={letter} textAnchor="middle" fill={colors.ink}>
        {text}
      </Text>
    ));
  }, [regions, label, rank, scale]);

  return (
    <View ref={area} collapsable={false} style={[styles.map, size]}>
      <View style={size} role="img" aria-label="地图" {...responder.panHandlers}>
        <Svg width={width} height={height} pointerEvents="none">
          <G transform={`translate(${view.x} ${view.y}) scale(${scale})`}>{shapes}</G>
          <G transform={`translate(${view.x} ${view.y})`}>{labels}</G>
        </Svg>
      </View>
      <View style={styles.buttons}>
        <IconButton icon={Plus} label="放大" onPress={() => zoom(1.6)} />
        <IconButton icon={Minus} label="缩小" onPress={() => zoom(1 / 1.6)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: colors.group },
  buttons: { position: 'absolute', right: 4, bottom: 4 },
});
