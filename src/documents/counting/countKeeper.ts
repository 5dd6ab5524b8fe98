import type { ApiResult } from '@/core/api';
import type { Post } from '@/core/forms';
import type { RouteName } from '@/core/nav';
import type { RefreshName } from '@/core/refresh';
import type { CountQuery, SentCounts } from '../rules/counting/countTask';
import type { CountKind } from '../rules/datedRows/counting';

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
