import { apiRequest } from '@/core/api';
import { printDocument } from '@/printing';

/** What both lists that show returns do with a stored one. */
export const storedReturn = {
  remove: (id: number) => apiRequest('/business/sale/back/del', { businessId: id }),
  /** `handedOver` hears that the ticket went to the printer. */
  print: (id: number, handedOver?: () => unknown) =>
    printDocument({
      fetch: () => apiRequest('/business/sale/back/detail', { businessId: id }),
      ticket: ({ printSaleReturn }) => printSaleReturn,
      handedOver,
    }),
};
