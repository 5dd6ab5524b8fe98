import Camera from 'lucide-react-native/icons/camera';
import { StyleSheet, View } from 'react-native';
import { ImageThumbView } from '@/core/pickers';
import { Cell, colors, Group, space, Txt } from '@/core/ui';
import type { VisitRecord } from '../../../rules/visits/visitRecord';
import type { GatePhoto } from './useGatePhoto';

interface Props {
  photo: GatePhoto;
  /** Once it has begun its photo stays. */
  visit?: VisitRecord;
}

/** The photo of the store's door. */
export function GatePhotoField({ photo, visit }: Props) {
  const url = visit?.gateImgUrl || photo.url;
  return (
    <Group>
      <Cell
        label="拜访拍照"
        required
        arrow={false}
        onPress={visit ? undefined : photo.take}
        right={
          !visit && (
            <View style={styles.upload}>
              <Txt color="accent">上传</Txt>
              <Camera size={22} color={colors.accent} />
            </View>
          )
        }
      />
      {url ? (
        <View style={styles.photo}>
          <ImageThumbView url={url} />
        </View>
      ) : null}
    </Group>
  );
}

const styles = StyleSheet.create({
  upload: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  photo: { paddingHorizontal: space.l, paddingBottom: space.l },
});
