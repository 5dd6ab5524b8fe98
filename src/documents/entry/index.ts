/** The frame in which documents are written. */
export { AccountRows } from './AccountRows';
export { AddGoodsSheets } from './AddGoodsSheets';
export { Balance } from './Balance';
export { DocumentEntry, type EntryPage } from './DocumentEntry';
export { GoodsLines } from './GoodsLines';
export { type GoodsCardProps, type GoodsList, linesIn } from './goodsList';
export { lineContext } from './lineContext';
export { MoneyField } from './MoneyField';
export { NoteField } from './NoteField';
export { optionsOf } from './optionsOf';
export { type GoodsPage, PagedEntry } from './PagedEntry';
export { PageSums } from './PageSums';
export { PartnerBar } from './PartnerBar';
export { SaveButton } from './SaveButton';
export { type MissingFor, useAddGoods } from './useAddGoods';
export { lookup, useLookups } from './useLookups';
export { unsavedQuestion, useUnsaved } from './useUnsaved';
export { useWork, type Work } from './useWork';
