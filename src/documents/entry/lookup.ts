import type { Ask } from '@/core/api';
import { companyHas } from '@/core/company';

/** -1: of every job title. */
const everyTitle = -1;

/** The lists behind a document's header. A screen names those that it needs. */
export const lookup = {
  workers: (ask: Ask) => ask('/common/company/worker/list/by/jobtitle/type', { jobTitleType: everyTitle }),
  warehouses: (ask: Ask) => ask('/common/warehouse/list', {}),
  departments: async (ask: Ask) =>
    companyHas('saleDepartment') ? ask('/common/sale/partment/list', {}) : { code: 0, item: [] },
  cashAccounts: async (ask: Ask) => {
    const body = { condition: '', currentPage: 1, pageSize: 20 };
    const { item, ...result } = await ask('/company/cash/account/list', body);
    return { ...result, item: item?.list };
  },
};
