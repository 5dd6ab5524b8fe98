import type { SalesGoodsPickerProps } from './pickerProps';

export function SalesGoodsPicker(_: SalesGoodsPickerProps) {
  return null;
}
