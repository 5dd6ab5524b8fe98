import { exact, floatEq4, numberOf } from '@/core/numbers';
import { alertBox, Field, Figure } from '@/core/ui';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { ShownPrice } from '../parts/ShownPrice';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { type CartLine, cartSoldIn, countCart } from '../rules/scanning/cartLine';
import { PanelFrame } from './PanelFrame';

interface Props {
  line: CartLine;
  onChange: (line: CartLine) => void;
  /** The return key. */
  onSubmit?: () => void;
  /** In a sheet that is as high as its content. */
  fitted?: boolean;
}

/** True, and the user is told so, when a line without a count can't go into the cart. */
export function refuseUncounted({ saleUnitNumber }: Pick<CartLine, 'saleUnitNumber'>): boolean {
  const uncounted = numberOf(saleUnitNumber) < floatEq4;
  if (uncounted) alertBox({ title: '警告', text: '请输入数量!' });
  return uncounted;
}

/** Count and unit of a goods on its way into the cart. */
export function CartLineForm({ line, onChange, onSubmit, fitted }: Props) {
  const { goodsName, packNorms, barcode, stockNumber, unit, saleUnit } = line;
  return (
    <PanelFrame
      fitted={fitted}
      title={
        <GoodsName
          caption=""
          size={17}
          name={goodsName}
          label={getPromotionNote(line, true)}
          norms={packNorms}
        />
      }
      facts={[`条码：${barcode ?? ''}`, `库存：${stockNumber || 0}${unit ?? ''}`]}
    >
      <ShownPrice
        caption="价格："
        per="元/"
        goods={line}
        onUnit={(next) => onChange(cartSoldIn(line, next))}
      />
      <Field
        // Another unit calls for another count: typing starts anew.
        key={saleUnit}
        label="数量："
        keyboard="number"
        value={fieldText(line.saleUnitNumber)}
        unit={saleUnit ?? ''}
        autoFocus
        onSubmit={onSubmit}
        onChangeText={(text) => onChange(countCart(line, text))}
      />
      <Figure
        caption="小计(元)："
        value={exact(numberOf(line.saleUnitPrice) * numberOf(line.saleUnitNumber)).toFixed(2)}
        size={28}
        align="right"
      />
    </PanelFrame>
  );
}
