import Check from 'lucide-react-native/icons/check';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Figure } from '@/core/ui';
import type { GoodsRow } from '../goodsLists/goodsListRequest';
import { GoodsName } from '../parts/GoodsName';

interface Props {
  goods: GoodsRow;
  chosen: boolean;
  onTap: (goods: GoodsRow) => void;
}

export const QuickRow = memo(function QuickRow({ goods, chosen, onTap }: Props) {
  const { goodsName, packNorms, childGoods, stock } = goods;
  const label = childGoods?.length ? '[总]' : undefined;
  return (
    <Pressable
      role="checkbox"
      aria-checked={chosen}
      aria-label={[goodsName, packNorms, label].filter(Boolean).join(' ')}
      onPress={() => onTap(goods)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.words}>
        <GoodsName name={goodsName} label={label} norms={packNorms} lines={3} />
        <Figure caption="库存：" value={stock} size={14} captionSize={12} />
      </View>
      {chosen ? <Check size={22} strokeWidth={2.6} color={colors.accent} /> : null}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 60,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    backgroundColor: colors.group,
  },
  pressed: { backgroundColor: colors.field },
  words: { flex: 1, gap: 2 },
});
