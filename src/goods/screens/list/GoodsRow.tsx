import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { numberOf, toFixed } from '@/core/numbers';
import { colors, radius, Status, Txt } from '@/core/ui';
import { GoodsPicture } from '@/documents';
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
  const picture = <GoodsPicture url={url ?? ''} />;
  return (
    <View style={[styles.row, selected && styles.selected]}>
      {url ? picture : null}
      <Pressable
        role="button"
        onPress={() => onPress(goods)}
        style={({ pressed }) => [styles.rest, pressed && styles.pressed]}
      >
        {/* Only a real picture opens by itself. */}
        {url ? null : picture}
        <View style={styles.words}>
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
        </View>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 9,
    marginHorizontal: 8,
    padding: 8,
    borderWidth: 2,
    borderRadius: radius.group,
    borderColor: colors.group,
    backgroundColor: colors.group,
  },
  selected: { borderColor: colors.accent },
  rest: { flex: 1, flexDirection: 'row', gap: 9 },
  words: { flex: 1, gap: 2, minWidth: 0 },
  pressed: { backgroundColor: colors.field },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
});
