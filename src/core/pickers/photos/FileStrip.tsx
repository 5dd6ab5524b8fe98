import { ScrollView, StyleSheet, View } from 'react-native';
import { rowKeys } from '../../lists';
import { isPicture } from '../../storedFile';
import { space, Txt } from '../../ui';
import type { ImageEntry } from './galleryStep';
import { ImageThumbView } from './ImageThumbView';
import { WaitingThumb } from './WaitingThumb';
import type { WaitingPhoto } from './waitingPhotos';

interface ShownFile extends ImageEntry {
  fileName?: string;
}

interface Props<File extends ShownFile> {
  files: readonly File[];
  /** Photos on their way to the others; they can always be taken off. */
  waiting?: readonly WaitingPhoto[];
  height?: number;
  /** Keeps its distance from the edges of a group that keeps none. */
  inset?: boolean;
  /** Stays one row, whose end is reached with a finger. */
  scrolls?: boolean;
  numbered?: boolean;
  /** In place of the viewer. */
  onPress?: (file: File) => void;
  /** Without it the files can only be looked at. */
  onDelete?: (file: File) => void;
  /** Whether the user is asked before a deletion. */
  asks?: boolean;
}

/** The files of a record: pictures, whose viewer moves through them, and the names of all others. Nothing without any. */
export function FileStrip<File extends ShownFile>({
  files,
  waiting = [],
  height,
  inset = false,
  scrolls = false,
  numbered = false,
  onPress,
  onDelete,
  asks,
}: Props<File>) {
  const shown = files.filter(({ url }) => url);
  if (shown.length + waiting.length === 0) return null;
  const pictures = shown.filter(isPicture);
  // The same picture may have been chosen twice.
  const keys = rowKeys(shown, ({ url }) => url ?? '');
  const strip = (
    <View
      style={[styles.files, !scrolls && styles.wrapped, inset && styles.inset, onDelete && styles.marked]}
    >
      {shown.map((file, index) => (
        <View key={keys[index]} style={styles.file}>
          {numbered && <Txt size={14}>{`${index + 1}.`}</Txt>}
          <ImageThumbView
            url={file.url}
            name={file.fileName}
            imgList={pictures}
            height={height}
            whole={!onDelete}
            onPress={onPress && (() => onPress(file))}
            onDel={onDelete && (() => onDelete(file))}
            asks={asks}
          />
        </View>
      ))}
      {waiting.map((photo) => (
        <WaitingThumb key={photo.id} photo={photo} asks={asks} />
      ))}
    </View>
  );
  return scrolls ? <ScrollView horizontal>{strip}</ScrollView> : strip;
}

const styles = StyleSheet.create({
  files: { flexDirection: 'row', gap: 14 },
  wrapped: { flexWrap: 'wrap' },
  inset: { paddingHorizontal: space.l, paddingTop: space.xs, paddingBottom: space.l },
  // The marks stand out over the pictures.
  marked: { paddingTop: space.m },
  file: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
