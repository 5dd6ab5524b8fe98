import { asSaleLine } from '../rules/lines/goodsLine';
import { orderPicker, saleUnitPicker } from './pickerKinds';
import type { SaleUnitGoodsPickerProps } from './pickerProps';
import { WalkingGoodsPicker } from './WalkingGoodsPicker';

/** Chooses sales goods whose price the caller sets, above all gifts; type 20 orders from a supplier. */
export function SaleUnitGoodsPicker({
  type = 4,
  params = {},
  preProdata = [],
  addKey,
  showStock,
  close,
}: SaleUnitGoodsPickerProps) {
  return (
    <WalkingGoodsPicker
      kind={type === 20 ? orderPicker : saleUnitPicker}
      type={type}
      filter={params}
      lines={preProdata}
      addKey={addKey}
      column="plain"
      showStock={showStock}
      onDone={(lines) => close?.(lines.map(asSaleLine))}
    />
  );
}
