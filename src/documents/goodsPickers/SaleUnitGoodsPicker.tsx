import type { SaleUnitGoodsPickerProps } from './pickerProps';

export function SaleUnitGoodsPicker(_: SaleUnitGoodsPickerProps) {
  return null;
}
