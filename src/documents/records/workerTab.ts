import { apiRequest } from '@/core/api';
import type { FilterTabDef } from '@/core/pickers';

/** The filter tab of the salesmen or buyers whose documents the user may see. */
export function workerTab(title: string): FilterTabDef {
  return {
    title,
    dataFormat: ['name', 'id'],
    search: true,
    load: async (keyword) => {
      const { code, item } = await apiRequest('/common/company/worker/data/auth/list', {
        jobTitleType: -1,
        keyword: keyword || undefined,
      });
      return code === 0 ? (item ?? []) : undefined;
    },
  };
}
