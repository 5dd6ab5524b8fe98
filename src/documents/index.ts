export * from './entry';
export { DocumentGoodsPicker } from './goodsPickers/DocumentGoodsPicker';
export type {
  DocumentGoodsPickerProps,
  SalesGoodsPickerProps,
  SaleUnitGoodsPickerProps,
} from './goodsPickers/pickerProps';
export { SalesGoodsPicker } from './goodsPickers/SalesGoodsPicker';
export { SaleUnitGoodsPicker } from './goodsPickers/SaleUnitGoodsPicker';
export type { PurchaseLineCardProps, SalesLineCardProps } from './lineCards/lineCardProps';
export { PurchaseLineCard } from './lineCards/PurchaseLineCard';
export { SalesLineCard } from './lineCards/SalesLineCard';
export { getGoodsDateBatchKey } from './lines/lineKeys';
export { recountSaleLine } from './lines/saleLine';
export * from './rules';
export type { Category } from './rules/categories/categoryColumn';
export { mergeScanned, type ScanMerge, type ScanMode } from './rules/scanning/mergeScanned';
