/*
 * Shows a cart line with editable price unit and count. Typing goes into the keeper through
 * cart.type at once, and cart.sendTyped passes it on when the field is left or the unit changes.
 * The keeper then hands down a new line, which may differ from what was typed; the card compares
 * the two to notice a count that was set back.
 */
import { memo, useLayoutEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { alertBox, Field, FieldRow } from '@/core/ui';
import { perUnit } from '@/core/units';
import {
  type CartLine,
  cartSoldIn,
  countCart,
  fieldText,
  GoodsName,
  getPromotionNote,
  LineCard,
  ShownPriceField,
  Subtotal,
} from '@/documents';
import { cartAmount, hasCount } from '../../rules/ordering/cart';
import { goodsNote } from '../../rules/ordering/goodsNote';
import type { CartKeeper } from './cartKeeper';

/**
 * The price field comes first and gets more room than count and subtotal.
 */
const shares = [1.35, 1, 1];

interface Props {
  line: CartLine;
  index: number;
  cart: CartKeeper;
}

/** A line of the cart; what is changed here goes to the service as soon as it is complete. */
export const CartLineCard = memo(function CartLineCard({ line, index, cart }: Props) {
  const { goodsName, packNorms, brandName, barcode, stockNumber, unit, price, numberStr } = line;
  // A unit can be changed only on a counted line. The new line has to be typed before it is sent,
  // since sendTyped takes no line of its own.
  const sellIn = (next: string) => {
    if (!hasCount(line)) return alertBox({ title: '警告', text: '请先输入数量!' });
    cart.type(cartSoldIn(line, next));
    cart.sendTyped();
  };
  const field = useRef<TextInput>(null);
  // The count this card entered last. It is a ref because changing it must not draw the card
  // again.
  const typed = useRef(line.saleUnitNumber);
  // Where a refused count goes back under the user's hands, the next digit would be added to the one that came back.
  useLayoutEffect(() => {
    // If 12 was typed and the line comes back with 5, the two differ and the field loses focus. A
    // count that arrives as typed leaves the keyboard open.
    if (line.saleUnitNumber !== typed.current) field.current?.blur();
  }, [line.saleUnitNumber]);
  // An empty goodsNote is filtered out; the other facts have a caption and stay even without a
  // value.
  return (
    <LineCard
      index={index}
      onDel={() => void cart.remove(line)}
      title={<GoodsName caption="" name={goodsName} label={getPromotionNote(line)} norms={packNorms} />}
      facts={[
        `品牌：${brandName ?? ''}`,
        goodsNote(line),
        `条码：${barcode ?? ''}`,
        `库存：${stockNumber || 0}${unit ?? ''}`,
        `基本价：${perUnit(`${price || 0}`, unit)}`,
        `已选数量：${numberStr ?? ''}`,
      ].filter(Boolean)}
    >
      <FieldRow shares={shares}>
        <ShownPriceField label="采购价：" goods={line} onUnit={sellIn} />
        <Field
          label="数量："
          keyboard="number"
          value={fieldText(line.saleUnitNumber)}
          unit={line.saleUnit ?? ''}
          inputRef={field}
          onChangeText={(text) => {
            // The ref takes the count as countCart gives it, not the raw text, because that is
            // what the line will carry. It is set before cart.type, so the line that follows
            // already matches.
            const counted = countCart(line, text);
            typed.current = counted.saleUnitNumber;
            cart.type(counted);
          }}
          onBlur={cart.sendTyped}
        />
        <Subtotal caption="小计(￥)：" amount={cartAmount(line).toFixed(2)} />
      </FieldRow>
    </LineCard>
  );
});
