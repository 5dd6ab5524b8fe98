import CircleCheck from 'lucide-react-native/icons/circle-check';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors, Facts, IconButton, NameLine } from '@/core/ui';
import { GoodsName } from '../../parts/GoodsName';
import type { BasketGoods } from '../../rules/selection/basket';
import type { BasketKind } from './basketKind';

interface Props<Row extends BasketGoods> {
  kind: BasketKind<Row>;
  row: Row;
  /** It is in the basket. */
  chosen: boolean;
  onAdd: (row: Row) => void;
}

function Goods<Row extends BasketGoods>({ kind, row, chosen, onAdd }: Props<Row>) {
  const name = kind.nameOf(row);
  return (
    // A tap anywhere adds the goods; the button says so to screen readers.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => onAdd(row)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <NameLine
        button={
          <IconButton
            icon={chosen ? CircleCheck : CirclePlus}
            label={`添加 ${name ?? ''}`}
            color="accent"
            onPress={() => onAdd(row)}
          />
        }
      >
        <GoodsName name={name} lines={3} />
      </NameLine>
      <Facts lines={kind.facts(row)} />
    </Pressable>
  );
}

export const BasketRow = memo(Goods) as typeof Goods;

const styles = StyleSheet.create({
  row: {
    gap: 2,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    backgroundColor: colors.group,
  },
  pressed: { backgroundColor: colors.field },
});
