import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down';
import { StyleSheet, View } from 'react-native';
import { IconButton, Txt } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { canSwitchUnit } from '../rules/lines/saleLine';
import { useUnitMenu } from './useUnitMenu';

interface Props {
  caption: string;
  goods: GoodsLine;
  /** Between the price and its unit. */
  per?: string;
  onUnit: (unit: string) => void;
}

/** A supplier's price: it can't be typed, only asked for in another unit. */
export function ShownPrice({ caption, goods, per = '/', onUnit }: Props) {
  const { saleUnitPrice, saleUnit, gus } = goods;
  const switchUnit = useUnitMenu(gus, saleUnit, onUnit);
  return (
    <View style={styles.row}>
      <Txt size={14} color="ink2">
        {caption}
        <Txt size={17} bold>
          {saleUnitPrice || 0}
        </Txt>
        {saleUnit ? `${per}${saleUnit}` : ''}
      </Txt>
      {canSwitchUnit(goods) ? (
        <IconButton icon={ChevronsUpDown} label="切换单位" color="accent" size={18} onPress={switchUnit} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
