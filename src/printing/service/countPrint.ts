import { apiRequest } from '@/core/api';

const businessTypes = { sale: 3, saleReturn: 4 } as const;

/** Tells the service of a print. It reads the id as a number only; lists may hold it as text. */
export function countPrint(kind: keyof typeof businessTypes, id: number | string) {
  return apiRequest('/print/business/count', { businessType: businessTypes[kind], businessId: Number(id) });
}
