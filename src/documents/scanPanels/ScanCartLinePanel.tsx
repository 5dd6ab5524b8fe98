import { useImperativeHandle } from 'react';
import { exact, floatEq4, numberOf } from '@/core/numbers';
import { alertBox, Field, Figure, Txt } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { fieldText } from '../parts/fieldText';
import { ShownPrice } from '../parts/ShownPrice';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { type CartLine, cartLineOf, cartSoldIn, countCart } from '../rules/scanning/cartLine';
import { PanelFrame } from './PanelFrame';
import type { ScanPanelProps } from './scanPanelProps';

interface Props extends ScanPanelProps<CartLine, CartLine> {
  supplierId?: number;
}

/** For the cart of a buyer who orders from a supplier. */
export function ScanCartLinePanel({ data, childRef, supplierId }: Props) {
  const [line, setLine] = useMadeFrom(data, ([found]) => found && cartLineOf(found, supplierId));
  useImperativeHandle(childRef, () => ({
    getData: () => {
      if (line && numberOf(line.saleUnitNumber) >= floatEq4) return line;
      alertBox({ title: '警告', text: '请输入数量!' });
      return undefined;
    },
  }));
  if (!line) return null;
  const { goodsName, packNorms, barcode, stockNumber, unit, saleUnit } = line;
  return (
    <PanelFrame
      title={
        <Txt size={17} bold>
          {getPromotionNote(line, true)}
          {goodsName}
          {packNorms ? `(${packNorms})` : ''}
        </Txt>
      }
      facts={[`条码：${barcode ?? ''}`, `库存：${stockNumber || 0}${unit ?? ''}`]}
    >
      <ShownPrice
        caption="价格："
        per="元/"
        goods={line}
        onUnit={(next) => setLine(cartSoldIn(line, next))}
      />
      <Field
        label="数量："
        keyboard="number"
        value={fieldText(line.saleUnitNumber)}
        unit={saleUnit ?? ''}
        onChangeText={(text) => setLine(countCart(line, text))}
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
