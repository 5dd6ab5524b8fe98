import { apiRequest, type Call } from './api';
import { awaited, type Choices, refusedChoices } from './choices';
import { useRecord } from './forms';
import { toast } from './ui';

export interface IndustryCategory {
  id: number | string;
  name: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/common/industry/type/list': Call<Record<string, never>, IndustryCategory[]>;
  }
}

/** The industries that companies belong to. A refusal is shown for `toastMs`; 0 leaves it to the field itself. */
export function useIndustries(toastMs = 2000): Choices<IndustryCategory> {
  const { state, value, msg, retry } = useRecord(async () => {
    const { code, msg, item } = await apiRequest('/common/industry/type/list', {});
    const words = msg || '获取行业分类失败';
    if (code !== 0 && toastMs > 0) toast.fail(words, toastMs);
    return { code, msg: words, item };
  });
  return value ?? (state === 'refused' ? refusedChoices(msg, retry) : awaited);
}
