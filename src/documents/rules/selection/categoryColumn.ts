/** What the column beside a goods list offers: plain categories, or the tree with the tabs of the sales goods. */
export type ColumnKind = 'plain' | 'tabbed' | 'flat' | 'tree';

export interface Category {
  id: number;
  /** The category above; none at the top. */
  pid?: number | null;
  /** Depth in the tree, from 1. */
  lvl?: number;
  name: string;
}

export interface ColumnState<Tab extends string = string> {
  /** The list on screen: all goods, a tab or a category. */
  listed: 'all' | Tab | number;
  /** False after "返回": the list stays as it is and nothing is marked. */
  marked: boolean;
  /** The category whose children the tree shows. */
  parentId?: number;
  /** Inside a category the first entry leads back instead of to all goods. */
  inside: boolean;
}

export const allGoods: ColumnState<never> = { listed: 'all', marked: true, inside: false };

/** The first entry: "全部", or "返回" inside a category. */
export function pressFirst<Tab extends string>(state: ColumnState<Tab>): ColumnState<Tab> {
  return state.inside ? { listed: state.listed, marked: false, inside: false } : allGoods;
}

export function pressTab<Tab extends string>(state: ColumnState<Tab>, tab: Tab): ColumnState<Tab> {
  return { ...state, listed: tab, marked: true };
}

export function pressCategory<Tab extends string>(id: number, kind: ColumnKind): ColumnState<Tab> {
  return {
    listed: id,
    marked: true,
    inside: kind === 'flat' || kind === 'tree',
    ...(kind === 'tree' && { parentId: id }),
  };
}

/** The tree as it was left the last time. A category that is gone leaves the column empty until "全部" is pressed. */
export function restored<Tab extends string>(
  categories: readonly Category[],
  remembered: Category,
): ColumnState<Tab> {
  return categories.some(({ id }) => id === remembered.id)
    ? pressCategory(remembered.id, 'tree')
    : { ...allGoods, parentId: remembered.id };
}

export function shownCategories(
  categories: readonly Category[],
  { parentId }: Pick<ColumnState, 'parentId'>,
  kind: ColumnKind,
): readonly Category[] {
  if (kind !== 'tree') return categories;
  return categories.filter(({ pid }) => (parentId ? pid === parentId : !pid));
}
