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
interface CountQuery {
  id: number;
  currentPage: 1;
  pageSize: number;
}

/** All lines of a task: a save, a search or the dates of a goods must not miss those that were not loaded. */
export async function loadWhole<Detail extends { items?: readonly unknown[]; total?: number }>(
  load: (query: CountQuery) => Promise<ApiResult<Detail>>,
  id: number,
  pageSize = 500,
): Promise<ApiResult<Detail>> {
  const answer = await load({ id, currentPage: 1, pageSize });
  const { items = [], total = 0 } = answer.item ?? {};
  if (answer.code !== 0 || items.length >= total) return answer;
  return total > pageSize ? loadWhole(load, id, total) : { code: 1, msg: '清点数据没有全部加载，请重试！' };
}

/** Who keeps the counts of a task, the service or the device. */
export interface CountKeeper<Sent extends SentCounts, Detail> {
  kind: CountKind;
  load: (query: CountQuery) => Promise<ApiResult<Detail>>;
  save: (post: Post, sent: Sent) => Promise<ApiResult<unknown>>;
  /** The list that shows the task as done. */
  tasks: { event: RefreshName; open: () => void; back?: RouteName };
  /** Without a scanner, for only the service finds lines by a barcode; lines are read again after each save. */
  onDevice?: true;
}
