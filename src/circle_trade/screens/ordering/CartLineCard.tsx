import { memo } from 'react';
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

const shares = [1.35, 1, 1];

interface Props {
  line: CartLine;
  index: number;
  onType: (line: CartLine) => void;
  onRemove: (line: CartLine) => void;
}

/** A line of the cart; what is changed here goes to the service at once. */
export const CartLineCard = memo(function CartLineCard({ line, index, onType, onRemove }: Props) {
  const { goodsName, packNorms, brandName, barcode, stockNumber, unit, price, numberStr } = line;
  const sellIn = (next: string) => {
    if (hasCount(line)) onType(cartSoldIn(line, next));
    else alertBox({ title: '警告', text: '请先输入数量!' });
  };
  return (
    <LineCard
      index={index}
      onDel={() => onRemove(line)}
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
          onChangeText={(text) => onType(countCart(line, text))}
        />
        <Subtotal caption="小计(￥)：" amount={cartAmount(line).toFixed(2)} />
      </FieldRow>
    </LineCard>
  );
});
