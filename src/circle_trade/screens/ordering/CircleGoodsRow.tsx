import CircleCheck from 'lucide-react-native/icons/circle-check';
import Copy from 'lucide-react-native/icons/copy';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Figure, IconButton, space, Txt } from '@/core/ui';
import { perUnit } from '@/core/units';
import { type CartLine, type CircleGoods, GoodsName, GoodsPicture, getPromotionNote } from '@/documents';

interface Props {
  goods: CircleGoods;
  /** The goods' line where it lies in the cart. */
  line?: CartLine;
  /** Off where the user wants no pictures. */
  picture?: boolean;
  onPress?: (goods: CircleGoods) => void;
  onLongPress?: (goods: CircleGoods) => void;
  /** A tap on the promotion that the goods stands under. */
  onPromotion?: (goods: CircleGoods) => void;
  /** Takes the goods over into the company's own. */
  onCopy?: (goods: CircleGoods) => void;
}

/** One goods of a supplier. Handlers take the goods, so that a row is drawn again only when its own line changes. */
export const CircleGoodsRow = memo(function CircleGoodsRow(props: Props) {
  const { goods, line, picture = true, onPress, onLongPress, onPromotion, onCopy } = props;
  const { goodsName, packNorms, brandName, produceDate, batch, barcode, unit, price, stockNumber } = goods;
  const note = getPromotionNote(goods, true);
  return (
    <View style={styles.row}>
      <View>
        <GoodsPicture url={(picture && goods.imgUrl) || ''} />
        {onCopy ? (
          <IconButton
            icon={Copy}
            label={`复制 ${goodsName}`}
            color="ink3"
            size={18}
            onPress={() => onCopy(goods)}
          />
        ) : null}
      </View>
      <Pressable
        role="button"
        aria-label={[note, goodsName, packNorms, line && `已选${line.numberStr}`].filter(Boolean).join(' ')}
        onPress={() => onPress?.(goods)}
        onLongPress={() => onLongPress?.(goods)}
        style={({ pressed }) => [styles.press, pressed && styles.pressed]}
      >
        <View style={styles.title}>
          <View style={styles.name}>
            <GoodsName
              caption=""
              name={goodsName}
              label={note}
              norms={packNorms}
              onLabel={onPromotion && (() => onPromotion(goods))}
            />
          </View>
          {line ? <CircleCheck size={20} color={colors.accent} /> : null}
        </View>
        <View style={styles.facts}>
          <Txt size={12} color="ink2">{`品牌：${brandName ?? ''}`}</Txt>
          {produceDate || batch ? (
            <Txt size={12} color="ink2">
              {`备注：${produceDate ? `日期：${produceDate} ` : ''}${batch ? `批次：${batch}` : ''}`}
            </Txt>
          ) : null}
          <Txt size={12} color="ink2">{`条码：${barcode ?? ''}`}</Txt>
          <Txt size={12} color="ink2">{`库存：${stockNumber || 0}${unit ?? ''}`}</Txt>
        </View>
        <View style={styles.facts}>
          <Figure caption="基本价：" value={perUnit(`${price || 0}`, unit)} captionSize={12} />
          {line ? (
            <>
              <Figure
                caption="采购价："
                value={perUnit(`${line.saleUnitPrice || 0}`, line.saleUnit)}
                captionSize={12}
              />
              <Figure
                caption="已选数量："
                value={perUnit(`${line.saleUnitNumber || 0}`, line.saleUnit)}
                captionSize={12}
                color="accent"
              />
            </>
          ) : null}
        </View>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    backgroundColor: colors.group,
  },
  press: { flex: 1, gap: 2 },
  pressed: { backgroundColor: colors.field },
  title: { flexDirection: 'row', gap: space.s },
  name: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m },
});
