export type { DetailPart } from './detail/DetailPart';
export { type DetailSection, DocumentDetail } from './detail/DocumentDetail';
export { type DocumentShareProfile, useDocumentShare } from './detail/useDocumentShare';
export * from './entry';
export type { ChildGoods, QuotationGoods, SingleGoods, TypePrice } from './goodsLists/cartGoods';
export { ChildGoodsPicker, type ChildGoodsPickerProps } from './goodsPickers/ChildGoodsPicker';
export { DocumentGoodsPicker } from './goodsPickers/DocumentGoodsPicker';
export type {
  DocumentGoodsPickerProps,
  SalesGoodsPickerProps,
  SaleUnitGoodsPickerProps,
} from './goodsPickers/pickerProps';
export { QuickGoodsPicker, type QuickGoodsPickerProps } from './goodsPickers/QuickGoodsPicker';
export { QuotationGoodsPicker, type QuotationGoodsPickerProps } from './goodsPickers/QuotationGoodsPicker';
export { SalesGoodsPicker } from './goodsPickers/SalesGoodsPicker';
export { SaleUnitGoodsPicker } from './goodsPickers/SaleUnitGoodsPicker';
export {
  SingleGoodsPicker,
  type SingleGoodsPickerProps,
  type SingleListType,
} from './goodsPickers/SingleGoodsPicker';
export type { PurchaseLineCardProps, SalesLineCardProps } from './lineCards/lineCardProps';
export { PurchaseLineCard } from './lineCards/PurchaseLineCard';
export { SalesLineCard } from './lineCards/SalesLineCard';
export { GoodsPicture } from './parts/GoodsPicture';
export { NameLine } from './parts/NameLine';
export { priceFacts } from './parts/priceFacts';
export { BrandPicker, type BrandPickerProps } from './recordPickers/BrandPicker';
export { CustomerPicker } from './recordPickers/CustomerPicker';
export type { Brand, CustomerRecord, Supplier } from './recordPickers/records';
export { type SupplierKind, SupplierPicker, type SupplierPickerProps } from './recordPickers/SupplierPicker';
export {
  DocumentRecords,
  type DocumentRecordsProps,
  type RecordsQuery,
  type RecordsWork,
} from './records/DocumentRecords';
export { RecordCard, type RecordFacts } from './records/RecordCard';
export { deleteDocument, offerActions, type RecordAction } from './records/recordActions';
export type { KeptFilters } from './records/useKeptFilters';
export { useRowActions } from './records/useRowActions';
export { workerTab } from './records/workerTab';
export * from './rules';
export { marginShare } from './rules/lines/grossMargin';
export { getGoodsDateBatchKey } from './rules/lines/lineKeys';
export { recountSaleLine } from './rules/lines/saleLine';
export type { CartLine } from './rules/scanning/cartLine';
export type { CountedEntry, CountRecord } from './rules/scanning/counting';
export { mergeScanned, type ScanMerge, type ScanMode } from './rules/scanning/mergeScanned';
export type { PickedEntry, PickingRecord } from './rules/scanning/picking';
export type { Category } from './rules/selection/categoryColumn';
export {
  BarcodeScanModal,
  type ReadBarcodeProps,
  type ScanAnswer,
  type ScanGoodsProps,
} from './scanning/BarcodeScanModal';
export { ScanSheet } from './scanning/ScanSheet';
export type { LineScan, ScanFilter, ScanResults, ScanType } from './scanning/scanKinds';
export { ScanCartLinePanel } from './scanPanels/ScanCartLinePanel';
export { ScanCircleOrderPanel } from './scanPanels/ScanCircleOrderPanel';
export { ScanPickingPanel } from './scanPanels/ScanPickingPanel';
export type { ScanQuantityPanelProps } from './scanPanels/ScanQuantityPanel';
export { ScanSalesQuantityPanel } from './scanPanels/ScanSalesQuantityPanel';
export { ScanStockQuantityPanel } from './scanPanels/ScanStockQuantityPanel';
export { ScanStockTakingPanel } from './scanPanels/ScanStockTakingPanel';
export type { ScanPanelHandle, ScanPanelProps } from './scanPanels/scanPanelProps';
