import { StyleSheet, View } from 'react-native';
import { Facts, space } from '@/core/ui';
import type { StockTakingUnit } from '../../rules/taking/unit';

/** How much there is to count in a unit, and when it was counted last. */
export function UnitFacts({ unit }: { unit: StockTakingUnit }) {
  return (
    <View style={styles.facts}>
      <Facts
        size={12}
        lines={[
          [
            ['产品:', unit.goodsNumber],
            ['零库存:', unit.stockNumber],
            ['上次:', unit.endDate],
          ],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ facts: { paddingHorizontal: space.l } });
