import CircleX from 'lucide-react-native/icons/circle-x';
import { useMemo, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { imageUrl } from '../../api/imageUrl';
import { colors, confirmDelete, radius, Sheet, touch } from '../../ui';
import type { ImageEntry } from './galleryStep';
import { ImageGalleryView } from './ImageGalleryView';

interface Props {
  /** Relative to the image server. */
  url?: string | null;
  /** What the viewer may move through. */
  imgList?: readonly ImageEntry[];
  height?: number;
  /** Without it there is no delete mark. */
  onDel?: (url: string) => void;
  /** Whether the user is asked before a deletion. */
  asks?: boolean;
}

/** A small picture that opens the viewer. */
export function ImageThumbView({ url, imgList, height = 80, onDel, asks = true }: Props) {
  const [open, setOpen] = useState(false);
  const [ratio, setRatio] = useState(1);
  const own = useMemo(() => [{ url }], [url]);
  if (!url) return null;
  const close = () => setOpen(false);
  const inner = height - 4;
  return (
    <View style={[styles.thumb, { width: height, height }, onDel && styles.framed]}>
      <Pressable role="button" aria-label="查看图片" onPress={() => setOpen(true)} style={styles.picture}>
        <Image
          source={{ uri: imageUrl(url) }}
          // Android would else hold the whole photo in memory, 50 MB for some.
          resizeMethod="resize"
          onLoad={({ nativeEvent }) => {
            const { width, height: loaded } = nativeEvent.source ?? {};
            if (width && loaded) setRatio(width / loaded);
          }}
          style={{ width: inner * ratio, height: inner }}
        />
      </Pressable>
      {onDel && (
        <Pressable
          role="button"
          aria-label="删除图片"
          onPress={async () => {
            if (!asks || (await confirmDelete('确定删除图片吗？'))) onDel(url);
          }}
          style={styles.delete}
        >
          <CircleX size={22} color={colors.white} fill={colors.out} />
        </Pressable>
      )}
      <Sheet visible={open} height={1} onClose={close}>
        <ImageGalleryView imgList={imgList ?? own} img={{ url }} close={close} />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  thumb: { alignItems: 'center', justifyContent: 'center' },
  framed: { borderWidth: 1, borderColor: colors.line, borderRadius: radius.chip },
  picture: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  // Reaches inwards, since the next picture may begin beside it.
  delete: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: touch,
    height: touch,
    alignItems: 'flex-end',
  },
});
