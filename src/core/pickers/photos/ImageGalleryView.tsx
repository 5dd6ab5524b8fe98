import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import X from 'lucide-react-native/icons/x';
import { useEffect, useMemo, useState } from 'react';
import { Image, PanResponder, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageUrl } from '../../api/imageUrl';
import { IconButton, Txt } from '../../ui';
import { useLatest } from '../../useLatest';
import { galleryStep, type ImageEntry, positionOf } from './galleryStep';

interface Props {
  imgList?: readonly ImageEntry[];
  /** Shown first. */
  img?: ImageEntry;
  /** `pz`: `img` is a local picture and shown as it is. */
  type?: 'pz';
  close?: () => void;
}

const noImages: readonly ImageEntry[] = [];
const barHeight = 85;
const swipeLength = 40;

/** The picture's own size, at most the room there is. */
function useFittedSize(uri: string) {
  const window = useWindowDimensions();
  const [size, setSize] = useState<{ of: string; width: number; height: number }>();
  useEffect(() => {
    let left = false;
    if (uri) {
      Image.getSize(
        uri,
        (width, height) => !left && setSize({ of: uri, width, height }),
        () => {},
      );
    }
    return () => {
      left = true;
    };
  }, [uri]);
  const height = window.height - barHeight;
  if (size?.of !== uri) return { width: window.width - 20, height };
  return { width: Math.min(size.width, window.width), height: Math.min(size.height, height) };
}

/** The full-screen viewer; the whole content of a pop-up that its caller shows and hides. */
export function ImageGalleryView({ imgList = noImages, img, type, close }: Props) {
  // A local picture that the list does not hold is shown until the first swipe.
  const [position, setPosition] = useState(() => {
    const found = positionOf(imgList, img?.url);
    return found < 0 && type !== 'pz' ? 0 : found;
  });
  const url = (position < 0 ? img : imgList[position])?.url ?? img?.url ?? '';
  const uri = type === 'pz' && position < 0 ? url : imageUrl(url);
  const size = useFittedSize(uri);
  const [failed, setFailed] = useState<string>();
  const move = (step: 1 | -1) => setPosition((before) => galleryStep(imgList, before, step));

  const latest = useLatest(move);
  const swipes = useMemo(() => {
    let swiped = false;
    return PanResponder.create({
      // Vertical moves scroll the picture.
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy, numberActiveTouches }) =>
        numberActiveTouches <= 1 && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
      onPanResponderGrant: () => {
        swiped = false;
      },
      onPanResponderMove: (_event, { dx }) => {
        if (swiped || Math.abs(dx) < swipeLength) return;
        swiped = true;
        latest.current(dx > 0 ? -1 : 1);
      },
    });
  }, []);

  const shown = Math.max(0, position);
  return (
    <View style={styles.view} {...swipes.panHandlers}>
      <View style={styles.bar}>
        <IconButton icon={X} label="关闭" color="white" onPress={close} />
        <Txt size={17} color="white" align="center" style={styles.counter}>
          {`${shown + 1}/${Math.max(1, imgList.length)}`}
        </Txt>
        <View style={styles.balance} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {failed === uri ? (
          <Txt color="white">图片加载失败</Txt>
        ) : (
          <Image
            source={{ uri }}
            resizeMode="contain"
            style={size}
            accessible
            accessibilityRole="image"
            accessibilityLabel={`图片 ${shown + 1}`}
            onError={() => setFailed(uri)}
          />
        )}
      </ScrollView>
      {imgList.length > 1 && (
        <View style={styles.arrows}>
          <IconButton
            icon={ChevronLeft}
            label="上一张"
            size={36}
            color="white"
            disabled={position <= 0}
            onPress={() => move(-1)}
          />
          <IconButton
            icon={ChevronRight}
            label="下一张"
            size={36}
            color="white"
            disabled={position >= imgList.length - 1}
            onPress={() => move(1)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A selection that begins would end the swipe.
  view: { flex: 1, userSelect: 'none' },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 4 },
  counter: { flex: 1 },
  balance: { width: 44 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  arrows: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '50%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
