import { StyleSheet, View } from 'react-native';
import { rowKeys } from '../../lists';
import { space } from '../../ui';
import type { ImageEntry } from './galleryStep';
import { ImageThumbView } from './ImageThumbView';
import { WaitingThumb } from './WaitingThumb';
import type { WaitingPhoto } from './waitingPhotos';

interface Props<File extends ImageEntry> {
  files: readonly File[];
  /** Those that are on their way to the others; they can always be taken off. */
  waiting?: readonly WaitingPhoto[];
  /** Without it the photos can only be looked at. */
  onDelete?: (file: File) => void;
  /** Whether the user is asked before a deletion. */
  asks?: boolean;
}

/** Thumbnails of all photos that have a file; the viewer moves through them. Nothing when there are none. */
export function PhotoStrip<File extends ImageEntry>({ files, waiting = [], onDelete, asks }: Props<File>) {
  const shown = files.filter(({ url }) => url);
  if (shown.length + waiting.length === 0) return null;
  // The same picture may have been chosen twice.
  const keys = rowKeys(shown, ({ url }) => url ?? '');
  return (
    <View style={styles.photos}>
      {shown.map((file, index) => (
        <ImageThumbView
          key={keys[index]}
          url={file.url}
          imgList={shown}
          onDel={onDelete && (() => onDelete(file))}
          asks={asks}
        />
      ))}
      {waiting.map((photo) => (
        <WaitingThumb key={photo.id} photo={photo} asks={asks} />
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
