import type { ApiResult } from '@/core/api';
import type { Post } from '@/core/forms';
import type { RefreshName } from '@/core/login';
import type { CountKind, SentCount } from '../rules';

export interface SentCounts {
  taskId: number;
  /** A value of `taskStates`: 2 stores the counts, 3 ends the task. */
  status: number;
  items: readonly SentCount[];
}

/** Who keeps the counts of a task, the service or the device. Its lines are asked for with `useAsk`. */
export interface CountKeeper<Sent extends SentCounts> {
  kind: CountKind;
  save: (post: Post, sent: Sent) => Promise<ApiResult<unknown>>;
  /** The list that shows the task as done. */
  tasks: { event: RefreshName; open: () => void };
  /** Only the service knows goods by their barcode. */
  scans: boolean;
}
