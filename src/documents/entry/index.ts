/** The frame in which documents are written. */

export { AuditBar } from './AuditBar';
export { DocumentEntry } from './DocumentEntry';
export { GoodsLines } from './GoodsLines';
export { type GoodsCardProps, type GoodsList, linesIn } from './goodsList';
export { LineCards } from './LineCards';
export { ListEntry } from './ListEntry';
export { lineContext } from './lineContext';
export { lookup } from './lookup';
export { type GoodsPage, PagedEntry } from './PagedEntry';
export { PageSums } from './PageSums';
export { postAs, type SavedAs } from './postAs';
export { AccountRows } from './rows/AccountRows';
export { Balance, FigurePair } from './rows/Balance';
export { HandlerRow, useNamedWriter, useOwnHandler, useWriter } from './rows/HandlerRow';
export { InvoiceFields } from './rows/InvoiceFields';
export { MoneyField } from './rows/MoneyField';
export { NeededChoice } from './rows/NeededChoice';
export { PartnerBar } from './rows/PartnerBar';
export { SettledMoney } from './rows/SettledMoney';
export { SaveButton } from './SaveButton';
export { SaveButtons, type Saving } from './SaveButtons';
export { type MissingFor, useAddGoods } from './useAddGoods';
export { useOpened, useStored, useWaiting } from './useStored';
export { useUnbought } from './useUnbought';
export {
  type Refusal,
  unsavedQuestion,
  useUnsaved,
  useWork,
  useWrongLines,
  type Work,
} from './useWork';
