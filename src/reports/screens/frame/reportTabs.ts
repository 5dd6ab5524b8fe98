import { apiRequest } from '@/core/api';
import { orSay } from '@/core/forms';
import { type FilterTabDef, searchedTab } from '@/core/pickers';

// What reports are narrowed to. They say so when the service refuses the choices.

export const customers: FilterTabDef<'客户'> = {
  ...searchedTab('客户', (keyword) => orSay(apiRequest('/customer/target/customer/list', { keyword }))),
  dataFormat: ['name', 'customerId'],
};

const workers = (keyword?: string) =>
  orSay(apiRequest('/common/company/worker/data/auth/list', { jobTitleType: -1, keyword }));

export const salesmen: FilterTabDef<'业务员'> = { ...searchedTab('业务员', workers), unset: true };

/** One of them, or the customers that have none. */
export const salesmanOrNone: FilterTabDef<'业务员'> = {
  ...salesmen,
  multiple: false,
  load: async (keyword) => {
    const { item, ...reply } = await workers(keyword || undefined);
    return { ...reply, item: [{ id: 0, name: '无业务员' }, ...(item ?? [])] };
  },
};

export const goods = searchedTab('商品', (condition) =>
  orSay(apiRequest('/common/company/goods/list15', { condition })),
);

export const warehouses = <const Title extends string>(title: Title): FilterTabDef<Title> => ({
  title,
  dataFormat: ['name', 'id'],
  load: () => orSay(apiRequest('/common/warehouse/access/list', {})),
});
