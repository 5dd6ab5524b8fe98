import { StyleSheet, View } from 'react-native';
import { space } from '../../ui';
import type { ImageEntry } from './galleryStep';
import { ImageThumbView } from './ImageThumbView';

interface Props<File extends ImageEntry> {
  files: readonly File[];
  /** Without it the photos can only be looked at. */
  onDelete?: (file: File) => void;
  /** Whether the user is asked before a deletion. */
  asks?: boolean;
}

/** Thumbnails of all photos that have a file; the viewer moves through them. Nothing when there are none. */
export function PhotoStrip<File extends ImageEntry>({ files, onDelete, asks }: Props<File>) {
  const shown = files.filter(({ url }) => url);
  if (shown.length === 0) return null;
  return (
    <View style={styles.photos}>
      {shown.map((file) => (
        <ImageThumbView
          key={file.url}
          url={file.url}
          imgList={shown}
          onDel={onDelete && (() => onDelete(file))}
          asks={asks}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 14,
    paddingHorizontal: space.l,
    paddingTop: space.xs,
    paddingBottom: space.l,
  },
});
