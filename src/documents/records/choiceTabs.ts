import { apiRequest } from '@/core/api';
import { type FilterTabDef, searchedTab } from '@/core/pickers';

/** Filter tabs of what documents are with, of and from. */
export const customerTab: FilterTabDef<'客户'> = {
  ...searchedTab('客户', (keyword) => apiRequest('/customer/target/customer/list', { keyword })),
  dataFormat: ['name', 'customerId'],
};

export const goodsTab = searchedTab('商品', (condition) =>
  apiRequest('/common/company/goods/list15', { condition }),
);

/** One category; those below another one are marked, as the list is flat. */
export const categoryTab: FilterTabDef<'类别'> = {
  title: '类别',
  dataFormat: ['name', 'id'],
  multiple: false,
  load: async () => {
    const { item, ...reply } = await apiRequest('/category/list', {});
    const marked = item?.map((category) => ({
      ...category,
      name: '—'.repeat(Math.max(0, (category.lvl ?? 1) - 1)) + category.name,
    }));
    return { ...reply, item: marked };
  },
};

/** One supplier of goods. */
export const supplierTab: FilterTabDef<'供货商'> = {
  ...searchedTab('供货商', (keyword) => apiRequest('/common/supplier/list', { keyword })),
  multiple: false,
};

export function warehouseTab<const Title extends string>(title: Title): FilterTabDef<Title> {
  return {
    title,
    dataFormat: ['name', 'id'],
    load: () => apiRequest('/common/warehouse/list', {}),
  };
}

type WorkersPath = '/common/company/worker/data/auth/list' | '/common/company/worker/list/by/jobtitle/type';

/** Salesmen or buyers: those whose documents the user may see, unless a path names others. */
export const workerTab = <const Title extends string>(
  title: Title,
  path: WorkersPath = '/common/company/worker/data/auth/list',
) => searchedTab(title, (keyword) => apiRequest(path, { jobTitleType: -1, keyword }));
