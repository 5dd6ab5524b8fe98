/*
 * Lists the products that belong to a general product in a sheet half as high as the screen. The
 * parent holds the product in `goods`: setting it opens the sheet, clearing it in `onClose` hides
 * it. A product without children gives an empty sheet.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, Facts, radius, Sheet, space } from '@/core/ui';
import { GoodsName } from '@/documents';
import type { StockTakingUnitGoods } from '../../rules/taking/unit';
import { goodsFacts } from './goodsFacts';

interface Props {
  /** A general product; hidden without one. */
  goods?: StockTakingUnitGoods;
  /**
   * Must clear `goods`, as the sheet has no other way to close.
   */
  onClose: () => void;
}

export function ChildGoodsSheet({ goods, onClose }: Props) {
  return (
    <Sheet
      visible={goods !== undefined}
      title={goods?.goodsName}
      height={0.5}
      onClose={onClose}
      closeWith="取消"
    >
      <ScrollView contentContainerStyle={styles.list}>
        {goods?.childGoods?.map((child) => (
          <View key={child.id} style={styles.child}>
            <GoodsName name={child.name} />
            <Facts lines={goodsFacts(child)} size={12} />
          </View>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.m, gap: space.m },
  child: { padding: space.l, borderRadius: radius.group, backgroundColor: colors.field },
});
