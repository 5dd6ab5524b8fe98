import { useEffect } from 'react';
import { apiRequest } from '@/core/api';
import { useSums } from '@/core/records';
import type { StockFilters } from './useStockView';

interface Question extends StockFilters {
  type: number;
  condition: string;
}

const typingPause = 200;

/** Quantity and cost of all that the search and the filters leave, for those who may see the cost. */
export function useStockSums(question: Question, seesCost: boolean) {
  const { sums, load } = useSums((asked: Question) =>
    apiRequest('/inventory/info/remind/summarizing', {
      ...asked,
      currentPage: 1,
      pageSize: 10,
      warehouseAreaIds: [],
    }),
  );
  const text = JSON.stringify(question);
  useEffect(() => {
    if (!seesCost) return;
    const timer = setTimeout(() => void load(JSON.parse(text)), typingPause);
    return () => clearTimeout(timer);
  }, [seesCost, text, load]);
  return sums;
}
