/*
 * Shows the offered units as a scrolling list of checkboxes in a sheet. It holds no state: the
 * ticks are worked out from `chosen` on each render, and a tap only hands the unit to `onToggle`,
 * so nothing changes until the caller passes a new `chosen`. The button calls the same `onClose`
 * as the sheet, so closing neither confirms nor undoes the ticks.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar, Button, Checkbox, colors, Sheet, space } from '@/core/ui';
import type { StockTakingUnit } from '../../rules/taking/unit';
import { UnitFacts } from './UnitFacts';

interface Props {
  visible: boolean;
  /**
   * While this is undefined the sheet opens with an empty list.
   */
  offered?: readonly StockTakingUnit[];
  chosen: readonly StockTakingUnit[];
  onToggle: (unit: StockTakingUnit) => void;
  onClose: () => void;
}

/** The units of the warehouse; those with a tick are counted. */
export function UnitSheet({ visible, offered, chosen, onToggle, onClose }: Props) {
  // Units are matched by id, since `offered` and `chosen` may hold different objects for the same
  // unit.
  const ids = new Set(chosen.map(({ id }) => id));
  return (
    <Sheet
      visible={visible}
      title="盘点单元"
      height={0.66}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button title="确定" onPress={onClose} />
        </BottomBar>
      }
    >
      <ScrollView>
        {offered?.map((unit) => (
          <View key={unit.id} style={styles.unit}>
            <View style={styles.name}>
              <Checkbox label={unit.name ?? ''} checked={ids.has(unit.id)} onChange={() => onToggle(unit)} />
            </View>
            <UnitFacts unit={unit} />
          </View>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  unit: { paddingBottom: space.m, borderBottomWidth: 1, borderBottomColor: colors.line },
  name: { paddingHorizontal: space.l },
});
