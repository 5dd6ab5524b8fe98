import { StyleSheet, View } from 'react-native';
import { Txt } from '../../ui';
import { ImageThumbView } from './ImageThumbView';
import { isOnItsWay } from './sendPhotos';
import { dropPhotos, pictureOf, type WaitingPhoto, waitingPhotos } from './waitingPhotos';

/** Tells a photo on its way to the service from those that are there. */
export function WaitingMark({ photo }: { photo: WaitingPhoto }) {
  const { sending } = waitingPhotos.use();
  if (!isOnItsWay(photo)) return null;
  return (
    <Txt size={12} color="warn">
      {sending ? '上传中' : '待上传'}
    </Txt>
  );
}

interface Props {
  photo: WaitingPhoto;
  /** Whether the user is asked before he takes it off. */
  asks?: boolean;
}

export function WaitingThumb({ photo, asks }: Props) {
  const { sending } = waitingPhotos.use();
  const { id, arrived, sentAt } = photo;
  // While the service enters it, it would only seem to be gone.
  const stays = arrived || (sentAt !== undefined && sending);
  return (
    <View style={styles.photo}>
      <ImageThumbView
        url={pictureOf(photo)}
        asks={asks}
        onDel={stays ? undefined : () => dropPhotos((one) => one.id === id)}
      />
      <WaitingMark photo={photo} />
    </View>
  );
}

const styles = StyleSheet.create({ photo: { alignItems: 'center' } });
