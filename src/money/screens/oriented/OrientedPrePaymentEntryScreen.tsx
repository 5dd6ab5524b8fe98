import { apiRequest } from '@/core/api';
import { PrePaymentEntry } from './PrePaymentEntry';
import { StoredOrNew } from './StoredOrNew';

const load = (id: number) => apiRequest('/company/orient/payment/detail', { id });

export default function OrientedPrePaymentEntryScreen() {
  return <StoredOrNew load={load}>{(stored) => <PrePaymentEntry stored={stored} />}</StoredOrNew>;
}
