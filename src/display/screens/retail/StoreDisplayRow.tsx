import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space, spaced, Txt } from '@/core/ui';
import type { RetailInspection } from '../../rules/retail/application';
import { statusOfStore } from '../../rules/units';
import { UnitStatus } from '../units/UnitStatus';

interface Props {
  inspection: RetailInspection;
  photo: ReactNode;
  /** What can be done with it. */
  children?: ReactNode;
}

/** One photographed display of a store. */
export function StoreDisplayRow({ inspection: { code, status }, photo, children }: Props) {
  return (
    <View style={styles.row}>
      {photo}
      <View style={styles.texts}>
        <Txt size={14} color="ink2">
          {spaced('编号:')}
          <Txt>{code}</Txt>
        </Txt>
        <UnitStatus status={status} text={statusOfStore(status)} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, padding: space.l },
  texts: { flex: 1, gap: space.s },
});
