import { apiRequest } from '@/core/api';
import { awaited, type Choices, refusedChoices } from '@/core/choices';
import { useRecord } from '@/core/forms';
import { toast } from '@/core/ui';
import type { Industry } from '../../rules/merchant';

export function useIndustries(): Choices<Industry> {
  const { state, value, msg, retry } = useRecord(async () => {
    const reply = await apiRequest('/common/industry/type/list', {});
    // Said here as well as in the choices; the reply is still returned, so the record can turn to
    // refused.
    if (reply.code !== 0) toast.fail(reply.msg || '获取行业分类失败', 2000);
    return reply;
  });
  return value ?? (state === 'refused' ? refusedChoices(msg, retry) : awaited);
}
