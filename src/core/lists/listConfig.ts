import type { ApiResult } from '../api/contract';
import type { RefreshName } from '../refresh';
import type { GrowWhile, NextSize, PullRule } from './growth';

export interface ListQuery<Filters = unknown> {
  text: string;
  size: number;
  page: number;
  filters: Filters;
}

/** Why a list loads: its filters or its data changed, the user pulled it down, searched, or wants more rows. */
export type LoadCause = 'reload' | 'pull' | 'search' | 'growth';

export interface ListPage<Row> {
  rows: Row[];
  total: number;
}

/** How long a list is and grows, and what a pull, a search and a refusal do. */
export interface ListBehaviour {
  start?: number;
  /** Rows more at each growth; `total` adds as many as the service counted. */
  step?: number | 'total';
  /** What makes the list longer: its end, a pull, or both. */
  growOn?: 'end' | 'pull' | 'both' | 'never';
  /** `always` for lists that grow whatever the service counted. */
  growWhile?: GrowWhile;
  /** In lists that don't grow by a pull. */
  pull?: PullRule;
  /**
   * Only 搜索 asks, for the length reached, unless given. `size` is the length that a search asks for, the first one without
   * it; `submitSize` where 搜索 asks for another than typing.
   */
  search?: { on: 'key' | 'submit'; trim?: boolean; size?: NextSize; submitSize?: NextSize };
  /** False until the list can load at all, for example before a position or a needed choice is there. */
  ready?: boolean;
  refused?: {
    /**
     * `own`: kept unless the filters have changed since, and the rows answer others. `answer`: unless the search has, too,
     * as in all lists that say nothing of a refusal.
     */
    rows?: 'keep' | 'clear' | 'own' | 'answer';
    show?: 'none' | 'fail' | 'info' | 'alert';
    ms?: number;
    fallback?: string;
  };
  /** `grow` asks for one longer page, `append` for the next page. */
  pages?: 'grow' | 'append';
}

export interface GrowingListConfig<Row, Filters, Item> extends ListBehaviour {
  load: (query: ListQuery<Filters>) => Promise<ApiResult<Item>>;
  /** How the rows lie in the reply; as a page or a plain list in `item` unless given. */
  read?: (result: ApiResult<Item>) => ListPage<Row>;
  /** A change loads the list again; compared by content. */
  filters?: Filters;
  /** True while the filter is open: nothing loads, and one load follows when it closes. */
  hold?: boolean;
  /** Refresh events after which the list loads again at the length it has reached. */
  events?: RefreshName | readonly RefreshName[];
  /** Shows rows once that come twice, as one does that moved on to the next page meanwhile. */
  keyOf?: (row: Row) => string;
  /** A twin request, such as the sums above the list. */
  onLoad?: (query: ListQuery<Filters>, cause: LoadCause) => void;
}
