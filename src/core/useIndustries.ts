import { apiRequest, type Call } from './api';
import { awaited, type Choices, refusedChoices } from './choices';
import { useRecord } from './forms';
import { toast } from './ui';

export interface Industry {
  id: number | string;
  name: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/industry/type/list': Call<Record<string, never>, Industry[]>;
  }
}

/** The industries that companies belong to. A refusal is shown for `toastMs`; 0 leaves it to the field itself. */
export function useIndustries(toastMs = 2000): Choices<Industry> {
  const { state, value, msg, retry } = useRecord(async () => {
    const reply = await apiRequest('/common/industry/type/list', {});
    if (reply.code !== 0 && toastMs > 0) toast.fail(reply.msg || '获取行业分类失败', toastMs);
    return reply;
  });
  return value ?? (state === 'refused' ? refusedChoices(msg, retry) : awaited);
}
