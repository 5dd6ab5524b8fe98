import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { type GrowingList, useGrowingList } from '@/core/lists';
import { trimSpace } from '@/core/numbers';
import { type GoodsStock, type StockViewName, stockViews } from '../../rules/goodsStock';

export interface StockFilters {
  warehouseIds: number[];
  supplierIds: number[];
}

/** One way to look at the stock. It keeps its rows while the other one is shown, and loads again when it is back. */
export function useStockView(
  name: StockViewName,
  shown: boolean,
  { onPull, ...chosen }: { filters: StockFilters; hold: boolean; onPull: () => void },
): GrowingList<GoodsStock> {
  const { path, pull } = stockViews[name];
  return useGrowingList<GoodsStock, StockFilters>({
    ...chosen,
    load: ({ text, size, filters }) =>
      apiRequest(path, { condition: trimSpace(text), currentPage: 1, pageSize: size, ...filters }),
    onLoad: (_, cause) => cause === 'pull' && onPull(),
    ready: shown,
    start: pageSizeNum,
    pull,
    search: { on: 'key', size: 'keep' },
    refused: { rows: 'clear' },
    events: '库存查看',
  });
}
