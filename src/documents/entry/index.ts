/** The frame in which documents are written. */
export { AccountRows } from './AccountRows';
export { AuditBar } from './AuditBar';
export { Balance, FigurePair } from './Balance';
export { DocumentEntry } from './DocumentEntry';
export { GoodsLines } from './GoodsLines';
export { type GoodsCardProps, type GoodsList, linesIn } from './goodsList';
export { HandlerRow, useOwnHandler, useWriter } from './HandlerRow';
export { InvoiceFields } from './InvoiceFields';
export { LineCards } from './LineCards';
export { ListEntry } from './ListEntry';
export { lineContext } from './lineContext';
export { MoneyField } from './MoneyField';
export { NoteField } from './NoteField';
export { type GoodsPage, PagedEntry } from './PagedEntry';
export { PageSums } from './PageSums';
export { PartnerBar } from './PartnerBar';
export { SaveButton } from './SaveButton';
export { SettledMoney } from './SettledMoney';
export { type MissingFor, useAddGoods } from './useAddGoods';
export { lookup, optionsOf, orSay, useLookups } from './useLookups';
export { useStored, useWaiting } from './useStored';
export { useToList } from './useToList';
export { useUnbought } from './useUnbought';
export {
  type Refusal,
  unsavedQuestion,
  useUnsaved,
  useWork,
  useWrongLines,
  type Work,
} from './useWork';
