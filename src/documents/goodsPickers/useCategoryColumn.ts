import { useRef, useState } from 'react';
import { useAsk } from '@/core/api';
import { addStorage, readJson, removeStorage } from '@/core/storage';
import type { SalesTab } from '../goodsLists/salesTabs';
import {
  allGoods,
  type Category,
  type ColumnKind,
  type ColumnState,
  pressCategory,
  pressFirst,
  pressTab,
  restored,
  shownCategories,
} from '../rules/selection/categoryColumn';

const rememberedCategory = 'ddwProductSelStorageName';

export interface CategoryColumnState {
  state: ColumnState<SalesTab>;
  /** Asks for the categories until they have come once; the goods list calls it with each of its own requests. */
  load: () => void;
  /** Nothing without any category of the company. */
  shown: readonly Category[];
  exists: boolean;
  parent?: Category;
  first: () => void;
  tab: (tab: SalesTab) => void;
  category: (category: Category) => void;
  /** The parent's own goods. */
  parentGoods: () => void;
  up: () => void;
  /** A search from where "返回" led covers all goods. */
  search: () => void;
}

/** The categories beside a goods list. The tree is found again where it was left. */
export function useCategoryColumn(kind: ColumnKind, on = true): CategoryColumnState {
  const ask = useAsk();
  const [categories, setCategories] = useState<readonly Category[]>([]);
  const [state, setState] = useState<ColumnState<SalesTab>>(allGoods);
  const tree = kind === 'tree';
  const asked = useRef(false);

  const load = async () => {
    if (!on || asked.current) return;
    asked.current = true;
    const [{ code, item }, remembered] = await Promise.all([
      ask('/category/list', {}),
      tree ? readJson<Category>(rememberedCategory) : undefined,
    ]);
    asked.current = code === 0;
    if (code !== 0) return;
    setCategories(item ?? []);
    if (remembered?.id) setState(restored(item ?? [], remembered));
  };

  const parent = categories.find(({ id }) => id === state.parentId);
  const open = (category: Category) => {
    setState(pressCategory(category.id, kind));
    if (tree) addStorage(rememberedCategory, category);
  };
  return {
    state,
    load,
    shown: shownCategories(categories, state, kind),
    exists: categories.length > 0,
    parent,
    first: () => {
      setState(pressFirst(state));
      if (tree) removeStorage(rememberedCategory);
    },
    tab: (tab) => setState(pressTab(state, tab)),
    category: open,
    parentGoods: () => parent && setState({ ...state, listed: parent.id, marked: true }),
    up: () => {
      const above = categories.find(({ id }) => id === parent?.pid);
      if (above) open(above);
    },
    search: () => {
      if (!state.marked) setState(allGoods);
    },
  };
}
