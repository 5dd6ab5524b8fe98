import type { FilterTabDef, FilterTabs, SortOption } from '@/core/pickers';
import { categoryTab, supplierTab } from '@/documents';
import type { GoodsListBody } from '../../rules/goodsList';

const all = { id: '', name: '全部' };
const single = { multiple: false, dataFormat: ['name', 'id'] } as const;

export const goodsTabs: readonly FilterTabDef[] = [
  {
    ...single,
    title: '上下架',
    choices: [all, { id: '1', name: '上架' }, { id: '0', name: '下架' }],
    chooseArr: [all],
  },
  categoryTab,
  supplierTab,
  {
    ...single,
    title: '状态',
    choices: [all, { id: '1', name: '有效' }, { id: '0', name: '无效' }],
    chooseArr: [all],
  },
];

/** By the title that the user picks. */
const sortColumns: Record<string, string> = {
  品名: 'name',
  品牌: 'brand_name',
  序号: 'indx',
  修改时间: 'updated_time',
};

export const unsorted: readonly SortOption[] = Object.keys(sortColumns).map((title) => ({ title, sort: '' }));

/** What the list is narrowed and ordered by. A tab counts once the user has seen it. */
export function filterFields(
  filter: FilterTabs,
  order: readonly SortOption[],
): Pick<GoodsListBody, 'categoryId' | 'online' | 'supplierId' | 'valid' | 'sortRule'> {
  const chosen = filter.values('viewed');
  const text = (title: string) => chosen[title]?.[0] as string | undefined;
  const by = order.find(({ sort }) => sort !== '');
  return {
    categoryId: chosen.类别?.[0],
    online: text('上下架'),
    supplierId: chosen.供货商?.[0],
    valid: text('状态'),
    sortRule: by ? { column: sortColumns[by.title] ?? '', sort: by.sort === 'up' ? 0 : 1 } : null,
  };
}
