import { apiRequest } from '@/core/api';
import type { FilterTabDef } from '@/core/pickers';

/** Filter tabs of what documents are with, of and from. */
export const customerTab: FilterTabDef = {
  title: '客户',
  dataFormat: ['name', 'customerId'],
  search: true,
  load: async (keyword) => {
    const { code, item } = await apiRequest('/customer/target/customer/list', {
      keyword: keyword || undefined,
    });
    return code === 0 ? (item ?? []) : undefined;
  },
};

export const goodsTab: FilterTabDef = {
  title: '商品',
  dataFormat: ['name', 'id'],
  search: true,
  load: async (keyword) => {
    const { code, item } = await apiRequest('/common/company/goods/list15', {
      condition: keyword || undefined,
    });
    return code === 0 ? (item ?? []) : undefined;
  },
};

export function warehouseTab(title: string): FilterTabDef {
  return {
    title,
    dataFormat: ['name', 'id'],
    load: async () => (await apiRequest('/common/warehouse/list', {})).item,
  };
}
