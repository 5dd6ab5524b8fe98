/*
 * Draws one goods of a supplier with picture, facts and a round button, and adds price and count
 * once it lies in the cart. The row keeps no state: the cart line comes in from the list, and taps
 * go out through handlers that receive the goods. The same handlers sit on the whole surface and
 * on the button, so touch users can hit anything while screen readers find one labelled control.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import Copy from 'lucide-react-native/icons/copy';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Figure, IconButton, NameLine, space, Txt } from '@/core/ui';
import { perUnit } from '@/core/units';
import { type CartLine, type CircleGoods, GoodsName, GoodsPicture, getPromotionNote } from '@/documents';
import { goodsNote } from '../../rules/ordering/goodsNote';

/**
 * These are shared by all rows of a list and should keep their identity between draws; a function
 * made anew for each draw would defeat the memo below.
 */
export interface GoodsHandlers {
  /**
   * Used for both the surface and the round button.
   */
  onPress?: (goods: CircleGoods) => void;
  /**
   * Holding the row or its button ends here instead of in onPress, so a hold does not count as a
   * tap as well.
   */
  onLongPress?: (goods: CircleGoods) => void;
  /** A tap on the promotion that the goods stands under. */
  onPromotion?: (goods: CircleGoods) => void;
  /** Takes the goods over into the company's own. */
  onCopy?: (goods: CircleGoods) => void;
}

/**
 * Goods and line are compared by identity, so a changed count must arrive as a new line object.
 * One changed in place would leave the old figures on the screen.
 */
interface Props extends GoodsHandlers {
  /**
   * Passed back to the handlers as the same object.
   */
  goods: CircleGoods;
  /** The goods' line where it lies in the cart. */
  line?: CartLine;
  /** Off where the user wants no pictures. */
  picture?: boolean;
}

/** One goods of a supplier. Handlers take the goods, so that a row is drawn again only when its own line changes. */
export const CircleGoodsRow = memo(function CircleGoodsRow(props: Props) {
  // Pictures are on unless the caller says otherwise.
  const { goods, line, picture = true, onPress, onLongPress, onPromotion, onCopy } = props;
  // These describe the goods as offered; what was agreed for the cart is read from the line
  // instead. Basic price and purchase price can thus stand in different units, one in unit and the
  // other in the line's saleUnit.
  const { goodsName, packNorms, brandName, barcode, unit, price, stockNumber } = goods;
  // Worked out once, as it decides whether the text is drawn as well as what it says.
  const note = goodsNote(goods);
  // Without a picture, or with pictures off, the url is an empty string and GoodsPicture is still
  // drawn. A missing stock or price is shown as 0. The promotion label can be tapped, and the copy
  // button appears, only where the caller gave a handler.
  return (
    <View style={styles.row}>
      <GoodsPicture url={(picture && goods.imgUrl) || ''} />
      {/* A tap anywhere counts the goods; the button says so to screen readers. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => onPress?.(goods)}
        onLongPress={() => onLongPress?.(goods)}
        style={({ pressed }) => [styles.press, pressed && styles.pressed]}
      >
        <NameLine
          button={
            <IconButton
              icon={line ? CircleCheck : CirclePlus}
              label={`${line ? `已选${line.numberStr}` : '添加'} ${goodsName}`}
              color="accent"
              onPress={() => onPress?.(goods)}
              onLongPress={() => onLongPress?.(goods)}
            />
          }
        >
          <GoodsName
            caption=""
            name={goodsName}
            label={getPromotionNote(goods, true)}
            norms={packNorms}
            lines={3}
            onLabel={onPromotion && (() => onPromotion(goods))}
          />
        </NameLine>
        <View style={styles.facts}>
          <Txt size={12} color="ink2">{`品牌：${brandName ?? ''}`}</Txt>
          {note ? (
            <Txt size={12} color="ink2">
              {note}
            </Txt>
          ) : null}
          <Txt size={12} color="ink2">{`条码：${barcode ?? ''}`}</Txt>
          <Txt size={12} color="ink2">{`库存：${stockNumber || 0}${unit ?? ''}`}</Txt>
        </View>
        <View>
          <View style={[styles.facts, onCopy && styles.besideCopy]}>
            <Figure caption="基本价：" value={perUnit(`${price || 0}`, unit)} size={14} captionSize={12} />
            {line ? (
              <>
                <Figure
                  caption="采购价："
                  value={perUnit(`${line.saleUnitPrice || 0}`, line.saleUnit)}
                  size={14}
                  captionSize={12}
                />
                <Figure
                  caption="已选数量："
                  value={perUnit(`${line.saleUnitNumber || 0}`, line.saleUnit)}
                  size={14}
                  captionSize={12}
                  color="accent"
                />
              </>
            ) : null}
          </View>
          {onCopy ? (
            <View style={styles.copy}>
              <IconButton
                icon={Copy}
                label={`复制 ${goodsName}`}
                color="ink3"
                size={18}
                onPress={() => onCopy(goods)}
              />
            </View>
          ) : null}
        </View>
      </Pressable>
    </View>
  );
});

/**
 * The copy button is placed absolutely and takes no room in the layout, so besideCopy keeps 24
 * free at the right for the figures to wrap before they run under it. The negative offsets move
 * the button outwards, past the edge of the figures' box, and the relative position that React
 * Native gives a View by default makes that box its anchor.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    backgroundColor: colors.group,
  },
  press: { flex: 1, gap: 2, outlineWidth: 0 },
  pressed: { backgroundColor: colors.field },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m },
  besideCopy: { paddingRight: 24 },
  copy: { position: 'absolute', right: -10, bottom: -11 },
});
