import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { toast } from '@/core/ui';
import type { Industry } from '../../rules/merchant';

const none: readonly Industry[] = [];

export function useIndustries(): { industries: readonly Industry[]; retry: () => void } {
  const { value, retry } = useRecord(async () => {
    const reply = await apiRequest('/common/industry/type/list', {});
    if (reply.code !== 0) toast.fail(reply.msg || '获取行业分类失败', 2000);
    return reply;
  });
  return { industries: value ?? none, retry };
}
