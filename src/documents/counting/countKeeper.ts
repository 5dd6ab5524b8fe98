import type { ApiResult } from '@/core/api';
import type { Post } from '@/core/forms';
import type { RefreshName } from '@/core/login';
import type { RouteName } from '@/core/nav';
import type { SentCount } from '../rules/counting/countTask';
import type { CountKind } from '../rules/datedRows/counting';

export interface SentCounts {
  taskId: number;
  /** A value of `taskStates`: `done` also ends the task. */
  status: number;
  items: readonly SentCount[];
}

/** The whole count of a task, or its beginning. */
export interface CountQuery {
  id: number;
  currentPage: 1;
  pageSize: number;
}

/** Who keeps the counts of a task, the service or the device. */
export interface CountKeeper<Sent extends SentCounts, Detail> {
  kind: CountKind;
  load: (query: CountQuery) => Promise<ApiResult<Detail>>;
  save: (post: Post, sent: Sent) => Promise<ApiResult<unknown>>;
  /** The list that shows the task as done. */
  tasks: { event: RefreshName; open: () => void; back?: RouteName };
  /** Without a scanner, for only the service finds lines by a barcode. */
  onDevice?: true;
}
