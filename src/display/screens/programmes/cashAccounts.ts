import type { Ask } from '@/core/api';

/** The accounts that displays are paid from, for `useLookups`. */
export const cashAccounts = {
  accounts: async (ask: Ask) => {
    const { item, ...result } = await ask('/company/cash/account/list', { currentPage: 1, pageSize: 300 });
    return { ...result, item: item?.list };
  },
};
