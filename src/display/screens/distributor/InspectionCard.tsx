import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ImageThumbView } from '@/core/pickers';
import { colors, Facts, radius, space } from '@/core/ui';
import type { DistributorInspection } from '../../rules/distributor/application';
import { statusOfDistributor, unitStatus } from '../../rules/units';
import { UnitStatus } from '../units/UnitStatus';

interface Props {
  inspection: DistributorInspection;
  /** Instead of the photo that a tap enlarges. */
  photo?: ReactNode;
  onPress?: () => void;
}

/** One photographed display. */
export function InspectionCard({ inspection, photo, onPress }: Props) {
  const { salesroom, status, displayTypeName, money, checkIndex, code, pictureUrl } = inspection;
  const texts = (
    <>
      <Facts lines={[[['门店:', salesroom]]]} />
      <UnitStatus status={status ?? unitStatus.rejected} text={statusOfDistributor(status)} />
      <Facts
        lines={[
          [['陈列形式：', displayTypeName]],
          [['陈列费用：', money]],
          [['检核次数：', checkIndex]],
          [['编码:', code]],
        ]}
      />
    </>
  );
  return (
    <View style={styles.card}>
      {photo ?? <ImageThumbView url={pictureUrl} height={100} />}
      {onPress ? (
        <Pressable
          role="button"
          onPress={onPress}
          style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
        >
          {texts}
        </Pressable>
      ) : (
        <View style={styles.texts}>{texts}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: space.l,
    marginHorizontal: space.m,
    padding: space.l,
    borderRadius: radius.group,
    backgroundColor: colors.group,
  },
  texts: { flex: 1, gap: 2 },
  pressed: { backgroundColor: colors.field },
});
