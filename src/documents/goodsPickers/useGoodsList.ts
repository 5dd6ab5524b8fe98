import { useAsk } from '@/core/api';
import { useGrowingList } from '@/core/lists';
import {
  type GoodsFilter,
  type GoodsListReply,
  type GoodsRow,
  readGoodsList,
} from '../goodsLists/goodsListRequest';
import type { GoodsListType } from '../goodsLists/goodsLists';
import { loadGoods } from '../goodsLists/loadGoods';
import { loadSalesTab, type SalesTab } from '../goodsLists/salesTabs';
import { goodsRowKey } from '../rules/lines/goodsLine';
import type { ColumnState } from '../rules/selection/categoryColumn';
import type { PickerKind } from './pickerKinds';

interface Filters {
  type: GoodsListType;
  listed: ColumnState<SalesTab>['listed'];
  filter: GoodsFilter;
}

export function useGoodsList(kind: PickerKind, filters: Filters, onLoad: () => void) {
  const ask = useAsk();
  return useGrowingList<GoodsRow, Filters, GoodsListReply>({
    load: ({ text, size, page, filters: { type, listed, filter } }) =>
      typeof listed === 'string' && listed !== 'all'
        ? loadSalesTab(ask, listed, { text, size, page }, filter)
        : loadGoods(ask, type, { text, size, page, categoryId: listed === 'all' ? null : listed }, filter),
    read: ({ item }) => {
      const { rows, total } = readGoodsList(item);
      return { rows: kind.read ? rows.map(kind.read) : rows, total };
    },
    filters,
    pages: kind.pages,
    keyOf: goodsRowKey,
    pull: kind.pull ?? 'restart',
    search: { on: 'key', trim: true, size: kind.pages === 'grow' ? 'keep' : 'restart' },
    refused: { rows: kind.refusedRows, fallback: '产品列表获取出错！' },
    onLoad,
  });
}
