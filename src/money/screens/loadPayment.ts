import { apiRequest } from '@/core/api';

/** A stored receipt or payment. */
export const loadPayment = (id: number) => apiRequest('/payment/detail', { id });
