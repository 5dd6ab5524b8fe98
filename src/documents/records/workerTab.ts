import { apiRequest } from '@/core/api';
import type { FilterTabDef } from '@/core/pickers';

type WorkersPath = '/common/company/worker/data/auth/list' | '/common/company/worker/list/by/jobtitle/type';

/** The filter tab of salesmen or buyers: those whose documents the user may see, unless a path names others. */
export function workerTab(
  title: string,
  path: WorkersPath = '/common/company/worker/data/auth/list',
): FilterTabDef {
  return {
    title,
    dataFormat: ['name', 'id'],
    search: true,
    load: async (keyword) => {
      const { code, item } = await apiRequest(path, {
        jobTitleType: -1,
        keyword: keyword || undefined,
      });
      return code === 0 ? (item ?? []) : undefined;
    },
  };
}
