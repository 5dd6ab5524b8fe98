import { useEffect, useRef } from 'react';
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
  const { sums, known, load } = useSums((asked: Question) =>
    apiRequest('/inventory/info/remind/summarizing', {
      ...asked,
      currentPage: 1,
      pageSize: 10,
      warehouseAreaIds: [],
    }),
  );
  const text = JSON.stringify(question);
  const { type, condition } = question;
  const typed = useRef(condition);
  useEffect(() => {
    // No view is chosen before the warehouses are known.
    if (!seesCost || type < 0) return;
    const pause = condition === typed.current ? 0 : typingPause;
    typed.current = condition;
    const timer = setTimeout(() => void load(JSON.parse(text)), pause);
    return () => clearTimeout(timer);
  }, [seesCost, type, condition, text, load]);
  return { sums, known, retry: () => void load(question, 'pull') };
}
