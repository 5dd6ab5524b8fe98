import { memo } from 'react';
import { alertBox, Field, FieldRow } from '@/core/ui';
import { perUnit } from '@/core/units';
import {
  type CartLine,
  canSwitchUnit,
  cartSoldIn,
  chooseUnit,
  countCart,
  fieldText,
  GoodsName,
  getPromotionNote,
  LineCard,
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
  const { saleUnit, saleUnitNumber, saleUnitPrice } = line;
  const switchUnit = async () => {
    if (!hasCount(line)) {
      alertBox({ title: '警告', text: '请先输入数量!' });
      return;
    }
    const next = await chooseUnit(line.gus);
    if (next) onType(cartSoldIn(line, next));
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
        <Field
          label="采购价："
          readOnly
          keyboard="decimal"
          value={`${saleUnitPrice || 0}`}
          unit={`/${saleUnit ?? ''}`}
          onUnitPress={canSwitchUnit(line) ? switchUnit : undefined}
        />
        <Field
          label="数量："
          keyboard="number"
          value={fieldText(saleUnitNumber)}
          unit={saleUnit ?? ''}
          onChangeText={(text) => onType(countCart(line, text))}
        />
        <Subtotal caption="小计(￥)：" amount={cartAmount(line).toFixed(2)} />
      </FieldRow>
    </LineCard>
  );
});
