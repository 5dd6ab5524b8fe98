import type { DocumentGoodsPickerProps } from './pickerProps';

export function DocumentGoodsPicker(_: DocumentGoodsPickerProps) {
  return null;
}
