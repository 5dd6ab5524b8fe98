import { StyleSheet, View } from 'react-native';
import { Txt } from '../../ui';
import { ImageThumbView } from './ImageThumbView';
import { isOnItsWay } from './sendPhotos';
import { dropPhotos, pictureOf, type WaitingPhoto } from './waitingPhotos';

interface Props {
  photo: WaitingPhoto;
  /** Whether the user is asked before he takes it off. */
  asks?: boolean;
}

/** A photo on its way to the service, among those that are there. */
export function WaitingThumb({ photo, asks }: Props) {
  const { id, arrived } = photo;
  return (
    <View style={styles.photo}>
      <ImageThumbView
        url={pictureOf(photo)}
        asks={asks}
        onDel={arrived ? undefined : () => dropPhotos((one) => one.id === id)}
      />
      {isOnItsWay(photo) && (
        <Txt size={12} color="warn">
          待上传
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ photo: { alignItems: 'center' } });
