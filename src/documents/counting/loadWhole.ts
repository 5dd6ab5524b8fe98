import type { ApiResult } from '@/core/api';
import type { CountQuery } from '../rules/counting/countTask';

/** Loads all lines of a task: a line that is missing would not be found, or be lost with the next save. */
export async function loadWhole<Detail extends { items?: readonly unknown[]; total: number }>(
  load: (query: CountQuery) => Promise<ApiResult<Detail>>,
  id: number,
  pageSize = 500,
): Promise<ApiResult<Detail>> {
  const answer = await load({ id, currentPage: 1, pageSize });
  const { items = [], total = 0 } = answer.item ?? {};
  if (answer.code !== 0 || items.length >= total) return answer;
  return total > pageSize ? loadWhole(load, id, total) : { code: 1, msg: '盘点数据没有全部加载，请重试！' };
}
