import CircleX from 'lucide-react-native/icons/circle-x';
import ImageOff from 'lucide-react-native/icons/image-off';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { imageUrl } from '../../api/imageUrl';
import { fileLabel, isPicture } from '../../storedFile';
import { colors, confirmDelete, radius, space, Txt, toast, touch } from '../../ui';
import type { ImageEntry } from './galleryStep';
import { showPictures } from './showPictures';

interface Props {
  /** Relative to the image server. */
  url?: string | null;
  /** Stands in the frame of a file that can't be drawn. */
  name?: string;
  /** What the viewer may move through. */
  imgList?: readonly ImageEntry[];
  height?: number;
  /** Shows all of the picture, not the square in its middle. */
  whole?: boolean;
  /** In place of the viewer. */
  onPress?: () => void;
  /** Without it there is no delete mark. */
  onDel?: (url: string) => void;
  /** Whether the user is asked before a deletion. */
  asks?: boolean;
}

interface Size {
  width: number;
  height: number;
}

/** Phones tell the size of the picture, browsers hand over the element that loaded it. */
interface Loaded {
  nativeEvent: { source?: Size; target?: Size };
}

const widest = 3;

/** A small picture that opens the viewer. What can't be drawn keeps its frame and its name. */
export function ImageThumbView({
  url,
  name,
  imgList,
  height = 80,
  whole = false,
  onPress,
  onDel,
  asks = true,
}: Props) {
  const [ratio, setRatio] = useState(1);
  const [broken, setBroken] = useState<string>();
  if (!url) return null;
  const label = fileLabel({ url, fileName: name });
  const picture = isPicture({ url });
  const drawn = picture && broken !== url;
  const look = () => {
    if (!picture) {
      toast.fail('暂不支持查看文件，请去pc端查看！', 1000);
      return;
    }
    // It may only have been out of reach.
    setBroken(undefined);
    showPictures({ url }, imgList);
  };
  const inner = height - 4;
  const measure = ({ nativeEvent: { source, target } }: Loaded) => {
    const size = source ?? target;
    if (size?.width && size.height) setRatio(Math.min(size.width / size.height, widest));
  };
  return (
    <View
      style={[
        styles.thumb,
        { height },
        drawn ? { width: whole ? inner * ratio + 4 : height } : { minWidth: height },
        (onDel || !drawn) && styles.framed,
      ]}
    >
      <Pressable
        role="button"
        aria-label={drawn ? '查看图片' : label}
        onPress={onPress ?? look}
        style={styles.picture}
      >
        {drawn ? (
          <Image
            source={{ uri: imageUrl(url) }}
            // Android would else hold the whole photo in memory, 50 MB for some.
            resizeMethod="resize"
            onLoad={measure}
            onError={() => setBroken(url)}
            style={{ width: inner * ratio, height: inner }}
          />
        ) : picture && !name ? (
          <ImageOff size={24} strokeWidth={1.5} color={colors.ink3} />
        ) : (
          <Txt size={12} color="accent" lines={3} align="center" style={styles.name}>
            {label}
          </Txt>
        )}
      </Pressable>
      {onDel && (
        <Pressable
          role="button"
          aria-label={drawn ? '删除图片' : `删除 ${label}`}
          onPress={async () => {
            if (!asks || (await confirmDelete('确定删除图片吗？'))) onDel(url);
          }}
          style={styles.delete}
        >
          <CircleX size={22} color={colors.white} fill={colors.out} />
        </Pressable>
      )}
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
  name: { maxWidth: 150, paddingHorizontal: space.s },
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
