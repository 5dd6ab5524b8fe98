import { type ApiResult, apiRequest } from '@/core/api';

/**
 * Removes stored displays. The service refuses those that are gone already, by a colleague or by a try whose answer was
 * lost; they are in nobody's way.
 */
export async function removeDisplays(ids: readonly number[]): Promise<ApiResult<unknown>> {
  const reply = await apiRequest('/display/terminal/del', { ids });
  if (reply.code === 0) return reply;
  const { code, item = [] } = await apiRequest('/display/terminal/audit/detail', { ids });
  const left = ids.filter((id) => item.some((display) => display.id === id));
  if (code !== 0 || left.length === ids.length) return reply;
  return left.length > 0 ? removeDisplays(left) : { code: 0 };
}
