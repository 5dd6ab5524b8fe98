import type { NumberLike } from '@/core/numbers';
import type { PickedList, SaleDocument } from '../rules';
import type { HeaderRow } from './HeaderSheet';
import type { SettlementWords } from './SettlementPage';

export type SalePage = PickedList | 'settlement';

export interface PageSummary {
  title: string;
  quantity: NumberLike;
  /** Left out where the page has no amount. */
  amount?: NumberLike;
}

/** What tells the entry screens of sales documents apart. */
export interface SaleEntrySettings {
  /** The pages of lines from left to right; the settlement page follows them. */
  lists: readonly PickedList[];
  customerCaption: string;
  /** Beside the customer: while none is chosen, and once one is. */
  customerHints: readonly [none: string, chosen: string];
  /** Between a page's word and what to do about its emptiness. */
  emptyWord: string;
  headerRows: readonly HeaderRow[];
  settlement: SettlementWords;
  summary: (document: SaleDocument, page: SalePage) => PageSummary | undefined;
  /** Whether a button of a page shows the page even when no goods can be picked yet. */
  showsPageFirst: (document: SaleDocument, list: PickedList) => boolean;
  scan: {
    /** Whether only goods of the document's department are found. */
    byDepartment: boolean;
    /** Said while the document has no department. */
    noDepartment: string;
  };
  /** Asked before the last sold line goes while there are gifts. */
  lastLineQuestion?: string;
}
