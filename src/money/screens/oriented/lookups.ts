import type { Ask } from '@/core/api';

/** Who can receive or pay money, and through which accounts. */
export const orientedLookups = {
  workers: (ask: Ask) =>
    ask('/common/company/worker/list/by/jobtitle/type', { jobTitleType: -1, keyword: '' }),
  cashAccounts: (ask: Ask) => ask('/common/company/cash/account/list', {}),
};
