import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { numberOf, toFixed } from '@/core/numbers';
import { Status, Txt } from '@/core/ui';
import { PicturedCard } from '@/documents';
import { firstPrices, type GoodsItem } from '../../rules/goodsList';

interface Props {
  goods: GoodsItem;
  /** Its row sheet is open. */
  selected: boolean;
  onPress: (goods: GoodsItem) => void;
}

export const GoodsRow = memo(function GoodsRow({ goods, selected, onPress }: Props) {
  const { name, norms, barcode, url, online, valid, arrivePrice } = goods;
  const prices = firstPrices(goods);
  return (
    <PicturedCard url={url} selected={selected} onPress={() => onPress(goods)}>
      <Txt bold lines={3}>
        {name}
        {norms ? `（${norms}）` : ''}
      </Txt>
      <View style={styles.line}>
        {barcode ? (
          <Txt size={12} color="ink2">
            {barcode}
          </Txt>
        ) : null}
        <Status kind={online === 1 ? 'done' : 'draft'} text={online === 1 ? '上架' : '下架'} />
        <Status kind={valid === 0 ? 'warning' : 'done'} text={valid === 0 ? '无效' : '有效'} />
      </View>
      {prices ? <Txt size={14}>{prices}</Txt> : null}
      {numberOf(arrivePrice) > 0 ? (
        <Txt size={12} color="ink2">
          成本价：<Txt size={14}>{`${toFixed(arrivePrice)}元`}</Txt>
        </Txt>
      ) : null}
    </PicturedCard>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
});
