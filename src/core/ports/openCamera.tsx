import { type CameraCapturedPicture, CameraView } from 'expo-camera';
import X from 'lucide-react-native/icons/x';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, IconButton, openSheet, radius, Sheet, space, toast } from '../ui';
import { useLatest } from '../useLatest';

interface Props {
  onTaken: (picture: CameraCapturedPicture) => void;
  onClose: () => void;
}

function Camera({ onTaken, onClose }: Props) {
  const camera = useRef<CameraView>(null);
  const [ready, setReady] = useState(false);
  const fail = (words: string) => {
    toast.fail(words);
    onClose();
  };
  const take = async () => {
    setReady(false);
    const picture = await camera.current?.takePictureAsync().catch(() => undefined);
    if (picture) onTaken(picture);
    // Whoever closes the camera meanwhile needs no picture.
    else if (camera.current) fail('拍照没有成功，请检查手机的存储空间！');
  };
  // The sheet may go with its user.
  const leave = useLatest(onClose);
  useEffect(() => () => leave.current(), []);
  return (
    <View style={styles.page}>
      <CameraView
        ref={camera}
        style={styles.picture}
        flash="auto"
        ratio="4:3"
        // Enough for what is uploaded. A full-size picture takes 50 MB while it is made smaller, which cheap phones lack.
        pictureSize="1920x1080"
        // An iPhone whose screen is locked upright would lay pictures taken sideways on their side.
        responsiveOrientationWhenOrientationLocked
        onCameraReady={() => setReady(true)}
        onMountError={() => fail('相机无法打开，请重试！')}
      />
      <View style={styles.top}>
        <IconButton icon={X} label="关闭" color="white" onPress={onClose} />
      </View>
      <Pressable
        role="button"
        aria-label="拍照"
        aria-disabled={!ready}
        disabled={!ready}
        onPress={take}
        style={({ pressed }) => [styles.shutter, (pressed || !ready) && styles.pressed]}
      />
    </View>
  );
}

/**
 * Takes a picture without leaving the client: the system's camera app pushes it out of the memory of cheap phones, with
 * whatever was typed. Rejects when the user takes none.
 */
export function openCamera(): Promise<CameraCapturedPicture> {
  return new Promise((resolve, reject) => {
    openSheet((close) => (
      <Sheet visible height={1} dark onClose={close}>
        <Camera
          onTaken={(picture) => {
            resolve(picture);
            close();
          }}
          onClose={() => {
            reject(new Error());
            close();
          }}
        />
      </Sheet>
    ));
  });
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // iPhones cut a picture to the shape that it was seen in: filling the screen, it would be twice as high as wide.
  picture: { width: '100%', aspectRatio: 3 / 4 },
  top: {
    position: 'absolute',
    top: space.m,
    left: space.m,
    borderRadius: radius.button,
    backgroundColor: colors.scrim,
  },
  shutter: {
    position: 'absolute',
    bottom: 32,
    width: 76,
    height: 76,
    borderWidth: 6,
    borderColor: colors.line,
    borderRadius: 38,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.ink3 },
});
