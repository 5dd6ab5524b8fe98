import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { colors } from './theme';

interface CarouselItem {
  key: string;
  /** Read aloud in place of the picture. */
  label?: string;
  image?: string;
  content?: ReactNode;
  onPress?: () => void;
}

interface Props {
  items: readonly CarouselItem[];
  height: number;
}

/** How long one picture stays. */
const stayMs = 4000;
/** How long the row must stand still before the end jumps to the start. */
const settleMs = 80;

/**
 * Pictures that move on by themselves and start again after the last. The row holds a copy of the first
 * picture at its end and of the last at its start; resting on a copy, it jumps to the original unseen.
 */
export function Carousel({ items, height }: Props) {
  const row = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(0);
  const touched = useRef(false);
  const settle = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  const count = items.length;
  const loops = count > 1;
  const first = items[0];
  const last = items.at(-1);
  const shown = loops && first && last ? [last, ...items, first] : items;

  const goTo = useCallback(
    (slot: number, animated: boolean) => row.current?.scrollTo({ x: slot * width, animated }),
    [width],
  );

  useEffect(() => {
    if (!loops || width === 0) return;
    const next = setInterval(() => {
      if (!touched.current) goTo(page + 2, true);
    }, stayMs);
    return () => clearInterval(next);
  }, [loops, width, page, goTo]);

  useEffect(() => () => clearTimeout(settle.current), []);

  const release = () => {
    touched.current = false;
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const slot = Math.round(nativeEvent.contentOffset.x / width);
    clearTimeout(settle.current);
    settle.current = setTimeout(() => {
      const index = (slot - 1 + count) % count;
      if (slot === 0 || slot === count + 1) goTo(index + 1, false);
      setPage(index);
    }, settleMs);
  };

  return (
    <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <ScrollView
          // Another number of pictures starts the row anew, at its first picture.
          key={count}
          ref={row}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onLayout={() => loops && goTo(page + 1, false)}
          onScroll={loops ? onScroll : undefined}
          onTouchStart={() => {
            touched.current = true;
          }}
          onTouchEnd={release}
          // Once a touch has become a scroll, Android ends it this way.
          onTouchCancel={release}
        >
          {shown.map((item, slot) => (
            <Slide
              key={`${slot}-${item.key}`}
              item={item}
              width={width}
              height={height}
              copy={loops && (slot === 0 || slot === count + 1)}
            />
          ))}
        </ScrollView>
      )}
      {loops && (
        <View style={styles.dots}>
          {items.map(({ key }, index) => (
            <View key={key} style={[styles.dot, index === page && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

interface SlideProps {
  item: CarouselItem;
  width: number;
  height: number;
  /** Stands in for another slide for a moment: screen readers pass it by. */
  copy: boolean;
}

function Slide({ item, width, height, copy }: SlideProps) {
  const { label, image, content, onPress } = item;
  return (
    <Pressable
      role={onPress ? 'button' : undefined}
      aria-label={label}
      aria-hidden={copy}
      tabIndex={copy ? -1 : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={{ width, height }}
    >
      {image ? (
        <Image source={{ uri: image }} style={styles.image} resizeMode="cover" resizeMethod="resize" />
      ) : (
        content
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  image: { flex: 1 },
  dots: { position: 'absolute', left: 16, bottom: 12, flexDirection: 'row', gap: 5, pointerEvents: 'none' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.carouselDot },
  current: { width: 16, backgroundColor: colors.white },
});
