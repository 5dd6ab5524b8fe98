import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, Facts, IconButton } from '@/core/ui';
import { GoodsName } from '../../parts/GoodsName';
import type { CartGoods } from '../../rules/cart/cart';
import type { CartKind } from './cartKind';

interface Props<Row extends CartGoods> {
  kind: CartKind<Row>;
  row: Row;
  onAdd: (row: Row) => void;
}

function Goods<Row extends CartGoods>({ kind, row, onAdd }: Props<Row>) {
  const name = kind.nameOf(row);
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <GoodsName name={name} lines={3} />
        <Facts lines={kind.facts(row)} />
      </View>
      <IconButton icon={CirclePlus} label={`添加 ${name ?? ''}`} color="accent" onPress={() => onAdd(row)} />
    </View>
  );
}

export const CartRow = memo(Goods) as typeof Goods;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 4,
    paddingLeft: 12,
    paddingRight: 4,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    backgroundColor: colors.group,
  },
  words: { flex: 1, gap: 2, paddingTop: 4 },
});
