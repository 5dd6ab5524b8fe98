import X from 'lucide-react-native/icons/x';
import { Pressable } from 'react-native';
import { Facts, Group, IconButton, NameLine } from '@/core/ui';
import { type GoodsCardProps, GoodsName } from '@/documents';
import type { StockTakingUnitGoods } from '../../rules/taking/unit';
import { goodsFacts } from './goodsFacts';

/** One goods of a unit. A tap on a general product shows the goods that it stands for. */
export function UnitGoodsCard({ line, actions }: GoodsCardProps<StockTakingUnitGoods>) {
  const { goodsName, childGoods = [] } = line;
  const general = childGoods.length > 0;
  const open = () => actions.open(line);
  const name = <GoodsName name={goodsName} mark={general ? '[总]' : undefined} lines={3} />;
  return (
    // Never `disabled`: screen readers would take the button inside for disabled too.
    <Pressable accessible={false} tabIndex={-1} onPress={general ? open : undefined}>
      <Group inset>
        <NameLine
          button={
            <IconButton
              icon={X}
              label={`删除 ${goodsName}`}
              color="out"
              onPress={() => actions.remove(line)}
            />
          }
        >
          {general ? (
            <Pressable role="button" onPress={open}>
              {name}
            </Pressable>
          ) : (
            name
          )}
        </NameLine>
        <Facts lines={goodsFacts(line)} size={12} />
      </Group>
    </Pressable>
  );
}
