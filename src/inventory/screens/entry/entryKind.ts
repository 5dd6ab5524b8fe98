import type { ComponentType } from 'react';
import type { ApiResult, Ask } from '@/core/api';
import type { Post } from '@/core/forms';
import { orSay } from '@/core/forms';
import type { StorageKey } from '@/core/storage';
import { toast } from '@/core/ui';
import type { GoodsList, LineScan, SavedAs, StockLine, Warehouse, Work } from '@/documents';
import type { Demand } from '../../rules/entry/stockChecks';
import type { StockDocument, StoredStock } from '../../rules/entry/stockDocument';

export interface Named {
  id: number;
  name: string;
}

export interface EntryLists {
  warehouses: Warehouse[];
  workers: Named[];
}

export interface HeaderRowsProps {
  work: Work<StockDocument>;
  lists: EntryLists;
  /** Whether a save demands the field, and finds it empty in a new document. */
  isRequired: (field: string) => boolean;
  /** What a refused save found wrong in a row. */
  problemOf: (field: string) => Demand | undefined;
}

/** What tells the entries of transfers, out-bound and in-bound documents from one another. */
export interface EntryKind {
  title: { fresh: string; stored: string };
  draft: { key: StorageKey; question: string };
  /** Opened after a save, and refreshed. */
  list: '调拨单列表' | '出库单列表' | '入库单列表';
  wanted: { [Name in keyof EntryLists]: (ask: Ask) => Promise<ApiResult<EntryLists[Name]>> };
  load: (id: number) => Promise<ApiResult<StoredStock>>;
  /** Saves the document, or saves and audits it. */
  send: (post: Post, as: SavedAs, document: StockDocument, id: number) => Promise<ApiResult<null>>;
  /** The sub-type of a document whose user has not picked one. */
  subType?: number;
  demands: readonly Demand[];
  /** The warehouse whose goods are offered, and what is said while there is none. */
  source: { field: 'warehouseId' | 'warehouseId1'; missing: string };
  scan?: LineScan;
  Card: GoodsList<StockLine>['Card'];
  HeaderRows: ComponentType<HeaderRowsProps>;
  sums: { title: string; amount?: true };
  /** Stands below the lines. */
  notice?: string;
  checkMs?: number;
  refuse?: (words: string) => void;
}

const everyone = { jobTitleType: null, lvl: null, salePartmentId: null, name: null };

export const companyWorkers = (ask: Ask) =>
  orSay(ask('/common/company/worker/list', everyone), () => toast.fail('没有找到人员信息', 1000));
