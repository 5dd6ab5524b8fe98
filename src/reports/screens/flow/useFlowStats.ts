import { apiRequest } from '@/core/api';
import { type GrowingList, useGrowingList } from '@/core/lists';
import { type Chosen, daysOf, type FilterTabs } from '@/core/pickers';
import type { FlowGoodsStats, FlowGoodsStatsRow } from '../../contract';
import type { Days } from '../frame/DaysHead';
import { useWholeAnswer } from '../frame/useWholeAnswer';

type Tab = '客户' | '业务员' | '营销部门';

interface Asked {
  filter: FilterTabs<Tab>;
  days: Days;
  /** The list loads while it is on screen, and keeps its rows and sums for when it comes back. */
  shown: boolean;
}

/** One of the two statistics: a single answer brings its rows and its sums. */
export function useFlowStats(
  path: '/data/io/flow/goods/worker' | '/data/io/flow/goods/customer',
  { filter, days, shown }: Asked,
): { list: GrowingList<FlowGoodsStatsRow>; stats: FlowGoodsStats } {
  const { item: stats = {}, keep } = useWholeAnswer<FlowGoodsStats>();
  const list = useGrowingList<FlowGoodsStatsRow, Chosen<Tab | '时间'>, FlowGoodsStats>({
    load: ({ size, filters }) =>
      keep(
        apiRequest(path, {
          currentPage: 1,
          pageSize: size,
          ...daysOf(filters.时间),
          customerIdList: filters.客户 ?? [],
          workerIdList: filters.业务员,
          departIds: filters.营销部门,
        }),
      ),
    read: ({ item }) => ({ rows: item?.pageInfo?.list ?? [], total: item?.pageInfo?.total ?? 0 }),
    filters: { ...filter.values(), 时间: [...days] },
    hold: filter.visible || !shown,
    pull: 'none',
  });
  return { list, stats };
}
