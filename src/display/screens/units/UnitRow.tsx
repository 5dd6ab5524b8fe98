import Camera from 'lucide-react-native/icons/camera';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { imageUrl } from '@/core/api';
import { pictureOf, WaitingMark, type WaitingPhoto } from '@/core/pickers';
import { colors, IconButton, radius, space, spaced, Txt } from '@/core/ui';
import { type DisplayUnit, mayPhotograph, statusWhileChecking } from '../../rules/units';
import { UnitStatus } from './UnitStatus';

interface Props {
  unit: DisplayUnit;
  /** The photo that the service has. */
  url?: string;
  /** A newer one on its way to it. */
  waiting?: WaitingPhoto;
  onPhotograph: () => void;
}

/** One display with its photo, which may be taken until it has passed the audit. */
export function UnitRow({ unit, url, waiting, onPhotograph }: Props) {
  const { code, inspection } = unit;
  const open = mayPhotograph(unit, url);
  const source = imageUrl(waiting ? pictureOf(waiting) : url);
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={`照片 ${code}`}
        disabled={!open}
        onPress={onPhotograph}
        style={({ pressed }) => [styles.photo, pressed && styles.pressed]}
      >
        {source ? (
          <Image source={{ uri: source }} resizeMode="cover" resizeMethod="resize" style={styles.picture} />
        ) : (
          <>
            <Camera size={24} color={colors.ink3} />
            <Txt size={12} color="ink2">
              请上传图片
            </Txt>
          </>
        )}
      </Pressable>
      <View style={styles.texts}>
        <Txt size={14} color="ink2">
          {spaced('编号:')}
          <Txt bold>{code}</Txt>
        </Txt>
        <UnitStatus status={inspection?.status} text={statusWhileChecking(inspection?.status)} />
        {waiting && <WaitingMark photo={waiting} />}
      </View>
      {open && <IconButton icon={CirclePlus} label={`拍照 ${code}`} color="accent" onPress={onPhotograph} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, padding: space.l },
  photo: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderRadius: radius.field,
    backgroundColor: colors.field,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.7 },
  picture: { width: 100, height: 100 },
  texts: { flex: 1, alignItems: 'flex-start', gap: space.s },
});
