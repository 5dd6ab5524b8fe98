import { apiRequest } from '@/core/api';
import { printDocument, withSaleTitles } from '@/printing';

export function printOrder(id: number, count?: () => unknown): Promise<void> {
  return printDocument({
    fetch: () => apiRequest('/app/sale/print', { id }),
    complete: withSaleTitles,
    ticket: ({ printSaleOrder }) => printSaleOrder,
    count,
  });
}
