/**
 * What business documents are made of. An entry starts from `PagedEntry` or `ListEntry`, a list from `RecordList` of core, a
 * detail from `StoredDetail`. A name stands here once an area takes it.
 */
export { FreeCountEntry } from './counting/FreeCountEntry';
export { GoodsCountEntry } from './counting/GoodsCountEntry';
export { BusinessDateRow } from './detail/BusinessDateRow';
export { auditedBy, type ShownFacts, shownFacts, throughAccounts, unlessZero } from './detail/commonParts';
export type { DetailPart } from './detail/DetailPart';
export { type DetailSection, DocumentDetail } from './detail/DocumentDetail';
export { StoredDetail } from './detail/StoredDetail';
export { useDocumentShare } from './detail/useDocumentShare';
export { useDrawnParts } from './detail/useDrawnParts';
export * from './entry';
export type { ChildGoods, TypePrice } from './goodsLists/basketGoods';
export { readGoodsList } from './goodsLists/goodsListRequest';
export { BasketBar } from './goodsPickers/basket/BasketBar';
export { CategoryGoodsPicker } from './goodsPickers/CategoryGoodsPicker';
export { ChildGoodsPicker } from './goodsPickers/ChildGoodsPicker';
export { DocumentGoodsPicker } from './goodsPickers/DocumentGoodsPicker';
export { QuickGoodsPicker } from './goodsPickers/QuickGoodsPicker';
export { QuotationGoodsPicker } from './goodsPickers/QuotationGoodsPicker';
export { SalesGoodsPicker } from './goodsPickers/SalesGoodsPicker';
export { SaleUnitGoodsPicker } from './goodsPickers/SaleUnitGoodsPicker';
export { SideColumn, SideEntry } from './goodsPickers/SideColumn';
export { SingleGoodsPicker } from './goodsPickers/SingleGoodsPicker';
export { LineCard } from './lineCards/LineCard';
export { Subtotal } from './lineCards/Subtotal';
export { Amount } from './parts/Amount';
export { fieldText, priceText } from './parts/fieldText';
export { GoodsName } from './parts/GoodsName';
export { GoodsPicture, goodsPictureSide } from './parts/GoodsPicture';
export { PromotionSheet } from './parts/PromotionSheet';
export { priceFacts } from './parts/priceFacts';
export { ShownPriceField } from './parts/ShownPriceField';
export { useShowsPictures } from './parts/useShowsPictures';
export { BrandPicker } from './recordPickers/BrandPicker';
export { CustomerPicker } from './recordPickers/CustomerPicker';
export { DocumentPicker, type DocumentPickerProps } from './recordPickers/DocumentPicker';
export type { CustomerRecord, Supplier } from './recordPickers/records';
export { SupplierPicker } from './recordPickers/SupplierPicker';
export {
  categoryTab,
  customerTab,
  goodsTab,
  supplierTab,
  warehouseTab,
  workerTab,
} from './records/choiceTabs';
export { PicturedCard } from './records/PicturedCard';
export { outboundStates, statusFact } from './records/statusFact';
export { useDepartmentTab } from './records/useDepartmentTab';
export * from './rules';
export * from './sale';
export { BarcodeScanModal, type ScanAnswer } from './scanning/BarcodeScanModal';
export { ScanInTitle } from './scanning/ScanInTitle';
export { SendScanned } from './scanning/SendScanned';
export type { LineScan } from './scanning/scanKinds';
export { CartLineForm, refuseUncounted } from './scanPanels/CartLineForm';
export { PickedGoods } from './scanPanels/PickedGoods';
export * from './stock';
