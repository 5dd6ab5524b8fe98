import { apiRequest } from '@/core/api';

/** Of a form that is opened for a customer: whoever sends a link must not choose the name that stands on it. */
export const loadCustomer = (customerId: number) => apiRequest('/customer/detail', { customerId });
