import { asStockLine } from '../rules/lines/goodsLine';
import { purchasePicker } from './pickerKinds';
import type { CategoryGoodsPickerProps } from './pickerProps';
import { WalkingGoodsPicker } from './WalkingGoodsPicker';

/** Chooses the goods of purchases with the price of a basic unit. */
export function CategoryGoodsPicker({
  type = 4,
  params = {},
  preProdata = [],
  addKey,
  showFl = false,
  close,
}: CategoryGoodsPickerProps) {
  return (
    <WalkingGoodsPicker
      kind={purchasePicker}
      type={type}
      filter={params}
      lines={preProdata}
      addKey={addKey}
      column={showFl ? 'tabbed' : 'plain'}
      onDone={(lines) => {
        close?.(lines.map(asStockLine));
        close?.();
      }}
    />
  );
}
