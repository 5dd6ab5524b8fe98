/*
 * Draws one goods of the stock list as a card with its picture, its quantity and whatever prices
 * apply. `stockFigures` decides from the goods and the view which figures there are, and a part it
 * leaves out takes no line on the card.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Figure, Txt } from '@/core/ui';
import { PicturedCard } from '@/documents';
import { type GoodsStock, type StockViewName, stockFigures } from '../../rules/goodsStock';

interface Props {
  goods: GoodsStock;
  view: StockViewName;
  /** Its row sheet is open. */
  selected: boolean;
  onPress: (goods: GoodsStock) => void;
}

/**
 * `memo` skips the row as long as its props are the same, so `goods` and `onPress` must keep their
 * identity between renders for this to help.
 */
export const GoodsStockRow = memo(function GoodsStockRow({ goods, view, selected, onPress }: Props) {
  const { goodsName, packNorms, imgUrl } = goods;
  const { stock, firstPrice, cost, sale } = stockFigures(goods, view);
  return (
    <PicturedCard url={imgUrl} selected={selected} onPress={() => onPress(goods)}>
      <Txt bold lines={3}>
        {goodsName}
        {packNorms ? `(${packNorms})` : ''}
      </Txt>
      <Figure caption="库存：" value={stock} size={17} captionSize={12} />
      {firstPrice ? <Txt size={14}>{firstPrice}</Txt> : null}
      {cost ? (
        <View style={styles.line}>
          <Figure caption="成本价：" value={cost.each} size={14} captionSize={12} />
          <Txt size={14}>{cost.all}</Txt>
        </View>
      ) : null}
      {sale ? (
        <View style={styles.line}>
          <Txt size={12} color="ink2" style={styles.prices}>
            {sale.name}：{sale.prices.join('　')}
          </Txt>
          {sale.worth ? <Txt size={14}>{sale.worth}</Txt> : null}
        </View>
      ) : null}
    </PicturedCard>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  prices: { flexShrink: 1 },
});
