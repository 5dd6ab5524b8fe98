import { type FilterTabs, type SortOption, stateOrAllTab, type TitleOf } from '@/core/pickers';
import { categoryTab, supplierTab } from '@/documents';
import type { GoodsListBody } from '../../rules/goodsList';

const either = (yes: string, no: string) => [
  { id: '1', name: yes },
  { id: '0', name: no },
];

export const goodsTabs = [
  stateOrAllTab('上下架', either('上架', '下架')),
  categoryTab,
  supplierTab,
  stateOrAllTab('状态', either('有效', '无效')),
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
  filter: FilterTabs<TitleOf<typeof goodsTabs>>,
  order: readonly SortOption[],
): Pick<GoodsListBody, 'categoryId' | 'online' | 'supplierId' | 'valid' | 'sortRule'> {
  const chosen = filter.values('viewed');
  const text = (title: '上下架' | '状态') => chosen[title]?.[0] as string | undefined;
  const by = order.find(({ sort }) => sort !== '');
  return {
    categoryId: chosen.类别?.[0],
    online: text('上下架'),
    supplierId: chosen.供货商?.[0],
    valid: text('状态'),
    sortRule: by ? { column: sortColumns[by.title] ?? '', sort: by.sort === 'up' ? 0 : 1 } : null,
  };
}
