import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askPermission, BarcodeScanner, openAppSettings } from '@/core/ports';
import { colors, Txt } from '@/core/ui';

interface Props {
  active: boolean;
  onScan: (barcode: string) => void;
}

/** The camera, once the user has allowed it. A refusal holds until the scanner is opened again. */
export function CameraView({ active, onScan }: Props) {
  const [allowed, setAllowed] = useState(false);
  useEffect(() => {
    let left = false;
    void askPermission('camera').then((granted) => {
      if (!left) setAllowed(granted);
    });
    return () => {
      left = true;
    };
  }, []);
  return (
    <View style={styles.area}>
      {allowed ? (
        <BarcodeScanner active={active} onScan={onScan} />
      ) : (
        <Txt color="white" align="center">
          没有相机权限，请
          <Txt bold color="onDarkFail" role="link" onPress={() => void openAppSettings()}>
            设置
          </Txt>
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    // Lighter than a toast, which must be seen on it.
    backgroundColor: colors.ink2,
  },
});
