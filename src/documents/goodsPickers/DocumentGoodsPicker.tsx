import { useMemo } from 'react';
import { asStockLine } from '../rules/lines/goodsLine';
import { stockPicker } from './pickerKinds';
import type { DocumentGoodsPickerProps } from './pickerProps';
import { WalkingGoodsPicker } from './WalkingGoodsPicker';

const countOnlyPicker = { ...stockPicker, rules: { ...stockPicker.rules, dateText: undefined } };

/** Chooses the goods of purchase and stock documents. */
export function DocumentGoodsPicker({
  type = 4,
  params,
  warehouseId = 0,
  preProdata = [],
  addKey,
  showStock,
  showFl = true,
  plbh,
  close,
}: DocumentGoodsPickerProps) {
  const filter = useMemo(
    () => (warehouseId > 0 ? { ...params, warehouse: warehouseId } : { ...params }),
    [params, warehouseId],
  );
  return (
    <WalkingGoodsPicker
      kind={plbh === 1 ? countOnlyPicker : stockPicker}
      type={type}
      filter={filter}
      lines={preProdata}
      addKey={addKey}
      column={showFl ? 'plain' : undefined}
      showStock={showStock}
      onDone={(lines) => {
        close?.(lines.map(asStockLine));
        close?.();
      }}
    />
  );
}
